/*
 * Lays out one ticket as labelled sections for the people, the state, the dates and the notes. The
 * ticket itself arrives with the route, while the description of the site is looked up among the
 * installations by `siteId`. The footer is built around the link from `useOtherPartyLink`, with a
 * close button added while the ticket is open. That button only passes the ticket on to the screen
 * where it is closed.
 */
import { StyleSheet, View } from 'react-native';
import { TicketsStackScreen } from '../../../app/navigation/featureRoutes';
import { useInstallation } from '../../../domain/installations/useInstallation';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonFooter, ButtonText, PADDING, RowSeparator, ScreenContainer, SimpleHeader, Text } from '../../../ui';
import { ownerNameOf, technicianNameOf } from '../requestState';
import type { TicketsStackProps } from '../routes';
import { useOtherPartyLink } from './useOtherPartyLink';

/**
 * Empty lines are dropped, so a missing name or note leaves the label standing alone without a
 * blank text below it. The text of a line is also its React key, so the lines of one section must
 * differ from each other.
 */
const Section = ({ label, lines }: { label: string; lines: (string | undefined)[] }) => (
  <>
    <RowSeparator />
    <View style={styles.section}>
      <Text type="TEXT_L8">{label}</Text>
      {lines.filter(Boolean).map((line) => (
        <Text key={line} selectable>
          {line}
        </Text>
      ))}
    </View>
  </>
);

/** One support request as it was when the screen was opened. */
export const TicketDetail = (screen: TicketsStackProps<TicketsStackScreen.TICKET_DETAIL>) => {
  const { navigation, route } = screen;
  const { siteId, ticket } = route.params;
  const { t } = useTranslation();
  // When no installation is found the description is undefined, and the body leaves it out.
  const description = useInstallation().getInstallation(siteId)?.description;
  // Without a link the whole footer disappears, the close button included. This costs an open
  // ticket nothing, because the hook returns undefined only for closed ones. Keep that in mind
  // before adding another case without a link.
  const link = useOtherPartyLink(screen);
  const day = (date?: string) => t('DATE_FORMAT.DATE_STRING_MONTH', { date });

  // Both names are guarded by the first name: if it is missing, the expression is falsy and
  // `Section` filters it out instead of showing a name built from nothing. The closing note gets
  // its section only once the ticket is closed.
  return (
    <ScreenContainer
      header={<SimpleHeader title={t('TICKET_DETAIL.TITLE')} onBackPress={navigation.goBack} hasBottomBorder />}
      stickyFooter={
        link && (
          <ButtonFooter link={link}>
            {!ticket.flagClosed && (
              <ButtonText
                leftIcon="delete"
                onPress={() => navigation.navigate(TicketsStackScreen.CLOSE_TICKET, { ticket })}
              >
                {t('TICKET_DETAIL.BUTTON')}
              </ButtonText>
            )}
          </ButtonFooter>
        )
      }
    >
      <View style={styles.body}>
        <View style={styles.section}>
          {!!ticket.siteName && (
            <Text type="TEXT_H4" role="heading">
              {ticket.siteName}
            </Text>
          )}
          {!!description && <Text>{description}</Text>}
        </View>
        <Section label={t('TICKET_DETAIL.OWNER')} lines={[ticket.userFirstName && ownerNameOf(ticket)]} />
        <Section
          label={t('TICKET_DETAIL.TECHNICIAN')}
          lines={[ticket.technicianFirstName && technicianNameOf(ticket)]}
        />
        <Section
          label={t('TICKET_DETAIL.SUPPORT_REQUEST')}
          lines={[t(ticket.flagClosed ? 'TICKET_DETAIL.CLOSED' : 'TICKET_DETAIL.PROGRESS')]}
        />
        <Section
          label={t('TICKET_DETAIL.TICKET_DATE')}
          lines={[
            `${t('TICKET_DETAIL.FROM')}: ${day(ticket.createdAt)}`,
            `${t('TICKET_DETAIL.TO')}: ${day(ticket.totalAccessExpDate)}`,
          ]}
        />
        <Section label={t('TICKET_DETAIL.TICKET_DESCRIPTION_OPEN')} lines={[ticket.note]} />
        {ticket.flagClosed && (
          <Section label={t('TICKET_DETAIL.TICKET_DESCRIPTION_CLOSE')} lines={[ticket.closingNote]} />
        )}
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  body: { paddingHorizontal: PADDING.DEFAULT },
  section: { gap: 2, paddingVertical: 12 },
});

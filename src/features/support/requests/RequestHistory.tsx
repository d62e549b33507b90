/*
 * Lists the tickets of one site and leads to their details, to a new request and to the
 * technicians. The rows come from the store at once; on mount a refresh starts only if the stored
 * tickets are not current, and whatever it changes in the store arrives through the same selector.
 * A pressed row passes its whole ticket on as a route param. Without tickets for the site,
 * `NoRequests` takes the place of the heading and the list.
 */
import { useEffect, useEffectEvent, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { TicketsStackScreen } from '../../../app/navigation/featureRoutes';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { useInstallation } from '../../../domain/installations/useInstallation';
import type { Ticket } from '../../../domain/records/tickets';
import { useTranslation } from '../../../i18n/i18n';
import { FlashList } from '../../../platform/flashList';
import { ButtonFooter, ButtonText, ItemCard, MARGIN, PADDING, ScreenContainer, SimpleHeader, Text } from '../../../ui';
import { ColoredButtonSupportRequestStatus } from '../ColoredButtonSupportRequestStatus';
import { requestPill } from '../requestState';
import type { TicketsStackProps } from '../routes';
import { areTicketsCurrent, getTickets } from '../tickets.selectors';
import { useTicket } from '../useTicket';
import { NoRequests, useRefreshRequests, useRequestsRefresh } from './useRequestsRefresh';

/**
 * The site name takes the remaining width and is cut after two lines, while the pill may fill at
 * most half of the row, so a long translation cannot squeeze the name out.
 */
const RequestRow = ({ ticket, onPress }: { ticket: Ticket; onPress: () => void }) => {
  const { t } = useTranslation();

  return (
    <ItemCard leftIcon="question" iconColor="black" hasCircle onPress={onPress} style={styles.card}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <Text type="TEXT_L8" numberOfLines={2}>
            {ticket.siteName}
          </Text>
          <Text type="TEXT_L11">{t('DATE_FORMAT.DATE_STRING_MONTH', { date: ticket.createdAt })}</Text>
        </View>
        <ColoredButtonSupportRequestStatus {...requestPill(t, ticket.flagClosed)} style={styles.pill} />
      </View>
    </ItemCard>
  );
};

/** The support requests of one installation, for its owner. */
export const RequestHistory = ({ navigation, route }: TicketsStackProps<TicketsStackScreen.REQUEST_HISTORY>) => {
  // Undefined when the screen is opened without params; a ticket that has a site then never passes
  // the filter below.
  const siteId = route.params?.siteId;
  const { t } = useTranslation();
  const { onAskSupportPress } = useTicket({ navigation });
  const refreshControl = useRequestsRefresh();
  // The store is read directly because the check is needed once, on mount. A selector would
  // subscribe the screen to a value that it does not display.
  const { getState } = useAppStore();
  // The effect event lets the effect call the latest refresh function without depending on it, so
  // a new function on a later render does not start another refresh. React allows such a function
  // to be called from effects only, not from a press handler.
  const refresh = useEffectEvent(useRefreshRequests());
  const installation = useInstallation().getInstallation(siteId);
  const allTickets = useAppSelector(getTickets);
  // `filter` creates a new array at each call, so the memo keeps the same one until the tickets or
  // the site change, and the list does not get new data on unrelated renders.
  const tickets = useMemo(() => allTickets.filter((ticket) => ticket.siteId === siteId), [allTickets, siteId]);

  useEffect(() => {
    if (!areTicketsCurrent(getState())) refresh();
  }, [getState]);

  const showTechnicians = () => navigation.navigate(TicketsStackScreen.TECHNICIAN_LIST, { siteId });

  // Scrolling is left to the list: inside another vertical scroll view it would lose its bounded
  // height and could no longer limit itself to the visible rows.
  return (
    <ScreenContainer
      disableScroll
      header={<SimpleHeader title={t('REQUEST_HISTORY.TITLE')} onBackPress={navigation.goBack} />}
      stickyFooter={
        <ButtonFooter link={{ text: t('REQUEST_HISTORY.LINK'), onPress: showTechnicians }}>
          <ButtonText leftIcon="add" onPress={() => onAskSupportPress(siteId)}>
            {t('REQUEST_HISTORY.BUTTON')}
          </ButtonText>
        </ButtonFooter>
      }
    >
      {tickets.length ? (
        <>
          <Text type="TEXT_H4" role="heading" customStyle={styles.heading}>
            {`${installation?.name ?? ''} (${tickets.length})`}
          </Text>
          <FlashList
            data={tickets}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item: ticket }) => (
              <RequestRow
                ticket={ticket}
                onPress={() => navigation.navigate(TicketsStackScreen.TICKET_DETAIL, { siteId, ticket })}
              />
            )}
            refreshControl={refreshControl}
            maintainVisibleContentPosition={{ disabled: true }}
            contentContainerStyle={styles.rows}
          />
        </>
      ) : (
        <NoRequests />
      )}
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  heading: { padding: PADDING.DEFAULT },
  rows: { paddingHorizontal: PADDING.DEFAULT },
  card: { marginBottom: MARGIN.SMALL },
  row: { flexDirection: 'row', alignItems: 'center', gap: PADDING.SMALL },
  texts: { flex: 1 },
  pill: { maxWidth: '50%', alignSelf: 'center' },
});

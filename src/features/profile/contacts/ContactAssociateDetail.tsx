/*
 * Shows one customer with the actions for handing an installation over to them. The hook
 * useContactDetail supplies the contact, any transfer request and the ready-made buttons, and this
 * component only decides which of them appear. Once the installation belongs to the customer, the
 * footer with the actions disappears.
 */
import { StyleSheet, View } from 'react-native';
import type { ContactsStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonFooter, ButtonLink, ButtonText, ScreenContainer, SimpleHeader, Text } from '../../../ui';
import { TemplateUserInfoDetail } from '../../support/TemplateUserInfoDetail';
import type { ContactsStackProps } from './routes';
import { useContactDetail } from './useContactDetail';
import { useInfoDrawer } from './useInfoDrawer';

/** Associates an installation with a customer, or transfers it to them. */
export const ContactAssociateDetail = (screen: ContactsStackProps<ContactsStackScreen.CONTACT_ASSOCIATE_DETAIL>) => {
  // If present, this contact is shown in place of the one from the hook, and no action is offered.
  const { contactFromCustomer } = screen.route.params;
  const { t } = useTranslation();
  const openInfoDrawer = useInfoDrawer();
  // The hook receives the whole screen, with its route and navigation. The main button is there
  // whenever the footer is, while dataLink is optional and takes the place of the associate
  // button.
  const { contact, contactRequest, isPending, dataButton, dataLink, associate, onBackPress } = useContactDetail(screen);
  // A request that exists but is not accepted does not count, so the footer stays while a transfer
  // is pending.
  const belongsToCustomer = !!contactFromCustomer || !!contactRequest?.accepted;

  // The customer is labelled as owner as soon as any request exists, accepted or not. The status
  // is either false or undefined: a pending request gives false with the pending text, a
  // contactFromCustomer gives false, and without either of them it stays undefined.
  return (
    <ScreenContainer
      header={
        <SimpleHeader onBackPress={onBackPress} onLinkPress={openInfoDrawer} infoText={t('GLOBAL.INFO_TRANSFER')} />
      }
      stickyFooter={
        !belongsToCustomer && (
          <ButtonFooter>
            <ButtonText leftIcon={dataButton.icon} onPress={dataButton.onPress}>
              {dataButton.text}
            </ButtonText>
            {dataLink ? (
              <View style={styles.line}>
                {isPending && <Text>{t('CONTACT_DETAIL.FOOTER_EMAIL')}</Text>}
                <ButtonLink darkTheme text={dataLink.text} leftIcon={dataLink.icon} onPress={dataLink.onPress} />
              </View>
            ) : (
              <ButtonText variant="secondary" leftIcon={associate.icon} onPress={associate.onPress}>
                {associate.text}
              </ButtonText>
            )}
          </ButtonFooter>
        )
      }
    >
      <TemplateUserInfoDetail
        contact={contactFromCustomer ?? contact}
        roleUser={contactFromCustomer || contactRequest ? 'owner' : undefined}
        requestStatus={contactFromCustomer || isPending ? false : undefined}
        requestText={isPending ? t('CONTACT_DETAIL.TRANSFER_PENDING') : undefined}
      />
    </ScreenContainer>
  );
};

/**
 * Wrapping lets the link move below the e-mail text when a translation is too long for one line.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 6, paddingVertical: 4 },
});

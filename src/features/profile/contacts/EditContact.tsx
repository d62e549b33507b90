/*
 * Shows the form for one existing contact, with a save button and, below it, a link for deleting.
 * The values, the enabled states and the actions come from `useEditContact`; only the texts and
 * the confirmation before a deletion are decided here. With a `siteId` in the route, saving leads
 * on to a transfer, so the button gets another text and icon and the delete link is left out.
 */
import type { ContactsStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import {
  BOTTOM_SHEET_ID,
  ButtonFooter,
  ButtonText,
  GenericDrawer,
  ScreenContainer,
  SimpleHeader,
  useBottomSheet,
  useLatest,
} from '../../../ui';
import { ContactForm } from './ContactForm';
import type { ContactsStackProps } from './routes';
import { useEditContact } from './useEditContact';

/**
 * Has no entry for the fault `own`: that one disables the save button but shows no message under
 * the field.
 */
const EMAIL_ERRORS = {
  duplicate: 'CREATE_NEW_ASSOCIATE_CLIENT.CONTACT_ALREADY_EXIST',
  invalid: 'LOGIN.ERROR_MAIL',
} as const;

export const EditContact = (screen: ContactsStackProps<ContactsStackScreen.EDIT_CONTACT>) => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  const { contact, contactInfo, setContactInfo, emailFault, editButtonDisabled, deleteButtonDisabled, save, remove } =
    useEditContact(screen);
  // The drawer keeps the content it was opened with, and so the `remove` of that render. Through
  // the ref a press reaches the `remove` of the latest render, with its current contact.
  const latestRemove = useLatest(remove);
  const leadsToTransfer = !!screen.route.params.siteId;

  const askToDelete = () =>
    open({
      id: BOTTOM_SHEET_ID.DELETE_CLIENT,
      title: t('EDIT_CONTACT.TITLE_DRAWER'),
      content: (
        <GenericDrawer
          description={t('EDIT_CONTACT.DESCRIPTION')}
          buttonText={t('EDIT_CONTACT.TITLE_DRAWER')}
          leftButtonIcon="delete"
          onButtonPress={() => latestRemove.current()}
          onLinkPress={close}
        />
      ),
    });

  // Only opens the drawer. The deletion starts when its button is pressed, and `remove` closes the
  // drawer itself.
  const deleteLink = { text: t('EDIT_CONTACT.DELETE_CLIENT'), onPress: askToDelete };

  return (
    <ScreenContainer
      header={<SimpleHeader onBackPress={screen.navigation.goBack} hasBottomBorder />}
      stickyFooter={
        <ButtonFooter link={leadsToTransfer || deleteButtonDisabled ? undefined : deleteLink}>
          <ButtonText
            {...(leadsToTransfer ? { rightIcon: 'arrow-right' } : { leftIcon: 'edit' })}
            disabled={editButtonDisabled}
            onPress={save}
          >
            {t(leadsToTransfer ? 'GLOBAL.SAVE_AND_MOVE_ON' : 'GLOBAL.SAVE_CHANGES')}
          </ButtonText>
        </ButtonFooter>
      }
    >
      <ContactForm
        title={t('EDIT_CONTACT.TITLE')}
        contactInfo={contactInfo}
        onChange={setContactInfo}
        emailError={emailFault && emailFault !== 'own' ? t(EMAIL_ERRORS[emailFault]) : undefined}
        // The e-mail is the username of the customer's own account.
        isEmailLocked={!!contact?.remoteuserId}
      />
    </ScreenContainer>
  );
};

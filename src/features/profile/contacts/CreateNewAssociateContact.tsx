/*
 * Combines the contact form with two hooks: useContacts holds the typed data, judges it and builds
 * the request, and useCreateContact sends it. The id of the created contact flows back from the
 * second to the first. The same screen serves the address book and the choice of a customer for an
 * installation, and the siteId in the route tells them apart.
 */
import type { ContactsStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonFooter, ButtonText, ScreenContainer, SimpleHeader, useLoader } from '../../../ui';
import { ContactForm } from './ContactForm';
import type { ContactsStackProps } from './routes';
import { useContacts } from './useContacts';
import { useCreateContact } from './useCreateContact';

/**
 * The keys are the values that emailFault can take, so a new kind of fault needs an entry here.
 * The constant assertion keeps the translation keys as literal types.
 */
const EMAIL_ERRORS = {
  duplicate: 'CREATE_NEW_ASSOCIATE_CLIENT.CONTACT_ALREADY_EXIST',
  own: 'CREATE_NEW_ASSOCIATE_CLIENT.SAME_EMAIL',
  invalid: 'GLOBAL.ERROR_MAIL',
} as const;

export const CreateNewAssociateContact = (
  screen: ContactsStackProps<ContactsStackScreen.CREATE_NEW_ASSOCIATE_CONTACT>,
) => {
  const { navigation, route } = screen;
  const { t } = useTranslation();
  const { loader } = useLoader();
  // Has to come before useContacts, which takes createdId as its contactId.
  const { createdId, create } = useCreateContact(screen);
  const { contactInfo, setContactInfo, request, emailFault, buttonDisabled } = useContacts({ contactId: createdId });
  // The params are optional, since the address book opens this screen without any. Here the flag
  // changes only the link, the icon and the label, while create can read the siteId from the
  // screen it was given.
  const isForInstallation = !!route.params?.siteId;
  // Shown only with a siteId, which the list of contacts passes when it opens this screen, so
  // going back returns to that list.
  const backToChooser = { text: t('CREATE_NEW_ASSOCIATE_CLIENT.LINK'), leftIcon: 'search', onPress: navigation.goBack };

  return (
    <ScreenContainer
      header={<SimpleHeader onBackPress={navigation.goBack} hasBottomBorder />}
      stickyFooter={
        <ButtonFooter link={isForInstallation ? backToChooser : undefined}>
          <ButtonText
            rightIcon={isForInstallation ? 'arrow-right' : undefined}
            disabled={buttonDisabled}
            onPress={() => create(request)}
          >
            {t(isForInstallation ? 'GLOBAL.CONTINUE' : 'GLOBAL.SAVE')}
          </ButtonText>
        </ButtonFooter>
      }
    >
      <ContactForm
        title={t('CREATE_NEW_ASSOCIATE_CLIENT.TITLE')}
        contactInfo={contactInfo}
        onChange={setContactInfo}
        // While the contact is being saved it is in the list already, and its e-mail would count as a duplicate.
        emailError={emailFault && !loader ? t(EMAIL_ERRORS[emailFault]) : undefined}
      />
    </ScreenContainer>
  );
};

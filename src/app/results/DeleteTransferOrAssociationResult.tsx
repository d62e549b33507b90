/*
 * Picks the texts by `isTransfer` and puts the contact's name into the description. The main
 * button rebuilds the main stack up to the installation. After a removed association a link also
 * leads to the contacts, where another customer can be chosen for the same site; a cancelled
 * transfer offers no such link.
 */
import { useTranslation } from '../../i18n/i18n';
import { ContactsStackScreen } from '../navigation/featureRoutes';
import { routesToInstallation, useRebuiltStack } from '../navigation/mainStackRoutes';
import type { ResultsStackProps } from '../navigation/routeParams';
import { MainStackScreen, type ResultsStackScreen } from '../navigation/routes';
import { SuccessPage } from './SuccessPage';

/** The result page for a cancelled transfer of an installation, or a removed association with a customer. */
export const DeleteTransferOrAssociationResult = ({
  route,
  navigation,
}: ResultsStackProps<ResultsStackScreen.DELETE_TRANSFER_OR_ASSOCIATION_RESULT>) => {
  const { t } = useTranslation();
  const rebuildStack = useRebuiltStack();
  const { siteId, isTransfer, contact } = route.params;
  const { firstName, lastName } = contact;

  // The contacts take the place of this page, so going back from them leads to the installation
  // rather than to this result.
  const chooseOtherCustomer = () =>
    navigation.replace(MainStackScreen.CONTACTS_STACK, {
      screen: ContactsStackScreen.CONTACTS_LIST,
      params: { siteId },
    });

  return (
    <SuccessPage
      title={t(isTransfer ? 'DELETE_TRANSFER_RESULT.TITLE_TRANSFER' : 'DELETE_TRANSFER_RESULT.TITLE_ASSOCIATION')}
      subtitle={t(
        isTransfer ? 'DELETE_TRANSFER_RESULT.DESCRIPTION_TRANSFER' : 'DELETE_TRANSFER_RESULT.DESCRIPTION_ASSOCIATION',
        { firstName, lastName },
      )}
      textButton={t('DELETE_TRANSFER_RESULT.BUTTON_ASSOCIATION')}
      onPress={() => rebuildStack(routesToInstallation({ siteId }))}
      textLink={t('DELETE_TRANSFER_RESULT.LINK')}
      onPressLink={chooseOtherCustomer}
      hasBottomLink={!isTransfer}
    />
  );
};

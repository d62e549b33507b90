/*
 * Works out how the contact on screen relates to the installation and turns that into a button and
 * a link. The relation follows from three things: whether the installation is local, whether the
 * contact is its customer, and whether a transfer request exists. A press goes through a
 * confirmation drawer where one is needed and then to `useAssociationActions`, whose changes to
 * the store lead to new offers on the next render.
 */
import { ContactsStackScreen } from '../../../app/navigation/featureRoutes';
import { routesToInstallation, useRebuiltStack } from '../../../app/navigation/mainStackRoutes';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useWayBack } from '../../../app/navigation/useBackInterceptor';
import type { RootState } from '../../../app/store';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { installationsSelectors } from '../../../domain/installations';
import { contactOf } from '../../../domain/installations/localSiteDocument';
import { useInstallation } from '../../../domain/installations/useInstallation';
import { useTranslation } from '../../../i18n/i18n';
import { installationHelper } from '../../installations/relations';
import { useMakeTransfersCurrent } from '../../installations/transfers/useTransfer';
import type { ContactsStackProps } from './routes';
import { useAssociationActions } from './useAssociationActions';
import { useAssociationDrawers } from './useAssociationDrawers';
import { useContacts } from './useContacts';

type Offer = { text: string; icon?: string; onPress: () => void };

/** The association or transfer between a contact and an installation, and the buttons that the screen offers for it. */
export const useContactDetail = ({
  navigation,
  route,
}: ContactsStackProps<ContactsStackScreen.CONTACT_ASSOCIATE_DETAIL>) => {
  const { siteId, contactId } = route.params;
  const { t } = useTranslation();
  const rebuildStack = useRebuiltStack();
  const { getState } = useAppStore();
  const makeTransfersCurrent = useMakeTransfersCurrent();
  const actions = useAssociationActions(siteId, navigation);
  const drawers = useAssociationDrawers();
  const { contact } = useContacts({ contactId });
  const installation = useInstallation().getInstallation(siteId);
  const { isLocal, localUserId } = installation ?? {};
  // The check on `contactId` comes first, because an undefined id would otherwise equal an
  // undefined result of `contactOf`.
  const isCustomer = useAppSelector((state) => !!contactId && contactOf({ localUserId }, state) === contactId);
  // Takes the state as an argument because it serves twice: as a selector for rendering, and on
  // the current store after a fetch.
  const requestIn = (state: RootState) =>
    installationHelper.getTransferRequest(
      siteId,
      installationsSelectors.getRequest(state).data,
      installationsSelectors.getInstallationById(state, siteId),
    );
  const contactRequest = useAppSelector(requestIn);
  // An accepted request is no longer pending, but it is kept in `contactRequest`, where it still
  // rules out removing the association below.
  const pending = contactRequest?.accepted ? undefined : contactRequest;

  /** A request that was sent before may be missing in the store. Once it is fetched, the screen shows it. */
  const transfer = async () => {
    // Reads the store again after the wait, since `contactRequest` belongs to the render in which
    // the button was pressed. If a request has turned up, nothing is sent, so no second one is
    // created.
    if (!(await makeTransfersCurrent()) || requestIn(getState())) return;
    if (contact?.email) actions.transfer(contact);
    else drawers.askForEmail(addEmail);
  };

  // Builds the stack anew instead of going back one screen. If the installation is gone, its id is
  // not passed on.
  const backToInstallation = () => rebuildStack(routesToInstallation(installation ? { siteId } : {}));
  // An installation that the customer has accepted meanwhile can no longer be opened.
  const wayBack = actions.justAssociated || !installation ? backToInstallation : undefined;
  useWayBack(wayBack);
  // With `siteId` in the route, saving the e-mail there also starts the transfer, so the user need
  // not come back and press again.
  const addEmail = () => contactId && navigation.navigate(ContactsStackScreen.EDIT_CONTACT, { siteId, contactId });

  const associate: Offer = {
    text: t('CONTACT_DETAIL.LINK_ASSOCIATE'),
    icon: 'add-profile',
    onPress: () => contact && actions.assignLocalUserToInstallation(contact),
  };

  const dataButton = (): Offer => {
    // The order of the cases matters. A contact who was just associated gets the way back even if
    // a request is pending. A pending request comes before `associate` and the transfer, so it has
    // to be cancelled before either is offered by this button.
    if (actions.justAssociated || (isLocal && isCustomer)) {
      return { text: t('DELETE_TRANSFER_RESULT.BUTTON_ASSOCIATION'), onPress: backToInstallation };
    }
    if (pending) {
      const onPress = () => drawers.askToCancel(pending, () => actions.cancelTransfer(pending));
      return { text: t('CONTACT_DETAIL.BUTTON_ABORT'), icon: 'delete', onPress };
    }
    if (isLocal) return associate;
    return { text: t('CONTACT_DETAIL.BUTTON_TRANSFER'), icon: 'give-access', onPress: transfer };
  };

  const dataLink = (): Offer | undefined => {
    // For a local installation and a contact who is not its customer, the link just returns to the
    // installation and changes nothing.
    if (isLocal && !isCustomer) {
      const onPress = () => navigation.navigate(MainStackScreen.INSTALLATION_DETAILS, { siteId });
      return { text: t('CONTACT_DETAIL.ABORT'), icon: 'delete', onPress };
    }
    // On a cloud installation any request, pending or accepted, hides this link. With a pending
    // one the customer gets the link for resending instead; with an accepted one there is no link.
    if (isCustomer && (isLocal || !contactRequest)) {
      const onPress = () => contact && drawers.askToRemove(contact, () => actions.removeAssociation(contact));
      return { text: t('CONTACT_DETAIL.LINK_REMOVE'), icon: 'delete', onPress };
    }
    if (!pending) return undefined;
    const onPress = () => drawers.askToResend(pending, () => actions.resendTransfer(pending));
    return { text: t('CONTACT_DETAIL.LINK_EMAIL'), onPress };
  };

  return {
    contact,
    contactRequest,
    isPending: !!pending,
    dataButton: dataButton(),
    /** Undefined for a cloud installation without a customer, where the screen shows `associate` instead. */
    dataLink: dataLink(),
    associate,
    onBackPress: wayBack ?? navigation.goBack,
  };
};

/*
 * Carries out the changes to the link between one installation and a contact: associating,
 * removing, transferring, resending and cancelling. Each action goes through `run`, which handles
 * the drawer, the network check and the loader, so the actions hold only their request and its
 * outcome. Depending on the action, success ends in a toast on the same screen or in a result
 * screen that replaces it.
 */
import { isRejected } from '@reduxjs/toolkit';
import { useState } from 'react';
import { authAsync } from '../../../account';
import type { ContactsStackScreen } from '../../../app/navigation/featureRoutes';
import { MainStackScreen, ResultsStackScreen } from '../../../app/navigation/routes';
import { settingsSelectors } from '../../../app/settings';
import { useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { installationsSelectors } from '../../../domain/installations';
import type { TransferRequest } from '../../../domain/records/installations';
import type { Contact, Invitee } from '../../../domain/records/people';
import { installationsAsync } from '../../../operations/installations';
import { useBottomSheet, useLoader } from '../../../ui';
import { inviteeOf, useTransfer } from '../../installations/transfers/useTransfer';
import type { ContactsStackProps } from './routes';

/** Associates an installation with a customer, or transfers it. Each action closes its confirmation drawer first. */
export const useAssociationActions = (
  siteId: number,
  navigation: ContactsStackProps<ContactsStackScreen.CONTACT_ASSOCIATE_DETAIL>['navigation'],
) => {
  const { dispatch, getState } = useAppStore();
  const { close } = useBottomSheet();
  const { setLoader } = useLoader();
  const toast = useHelperToast();
  const sendTransfer = useTransfer();
  // Stays true once an association has succeeded, so that the screen can offer the way back to the
  // installation.
  const [justAssociated, setJustAssociated] = useState(false);

  // Reads the store at the moment of the call, so an action started from an older render still
  // sees the current installation.
  const heldInstallation = () => installationsSelectors.getInstallationById(getState(), siteId);

  // An action has to resolve even if its request failed, because the loader is switched off only
  // after it. A `return` inside an action ends just that action, and the loader still goes off.
  const run = async ({ needsNetwork }: { needsNetwork: boolean }, action: () => Promise<void>) => {
    close();
    // Stands before the loader is switched on, so this early return has nothing to undo.
    if (needsNetwork && settingsSelectors.isOffline(getState())) return toast.noConnenctionErrorToast();
    setLoader(true);
    await action();
    setLoader(false);
  };

  // Replaces the detail screen, so going back from the result does not lead to the association
  // that was just removed.
  const showUndone = (isTransfer: boolean, contact: Invitee) =>
    navigation.replace(MainStackScreen.RESULTS_STACK, {
      screen: ResultsStackScreen.DELETE_TRANSFER_OR_ASSOCIATION_RESULT,
      params: { siteId, isTransfer, contact },
    });

  const assignLocalUserToInstallation = ({ id: LocaluserId, createdOffline }: Contact) => {
    // An installation that is not in the store counts as a cloud one, with an empty version. A
    // local one is sent as `LocalsiteId` with its version, a cloud one as `SiteId` without.
    const { isLocal = false, version = '' } = heldInstallation() ?? {};
    const payload = isLocal ? { LocalsiteId: siteId, LocaluserId, Version: version } : { SiteId: siteId, LocaluserId };
    // The cloud does not know a contact that was created offline: the next upload sends it with the association.
    const forceOffline = isLocal && createdOffline;

    return run({ needsNetwork: !isLocal }, async () => {
      const outcome = await dispatch(
        installationsAsync.associateContactToInstallation({ payload, isLocal, forceOffline }),
      );
      if (isRejected(outcome)) return toast.openErrorToast(outcome.payload?.code);
      // Associating a local installation skips this fetch, since it must also work offline. The
      // outcome is not checked: the association itself has already succeeded.
      if (!isLocal) await dispatch(authAsync.fetchContactsList());
      toast.open({ type: 'success', title: 'CONTACT_DETAIL.ASSOCIATION_TOAST' });
      setJustAssociated(true);
    });
  };

  const removeAssociation = (contact: Contact) =>
    run({ needsNetwork: !heldInstallation()?.isLocal }, async () => {
      // Takes only the installation's id; the contact is needed just for the result screen.
      const outcome = await dispatch(installationsAsync.removeAssociateContactToInstallation(siteId));
      if (isRejected(outcome)) toast.openErrorToast(outcome.payload?.code);
      else showUndone(false, contact);
    });

  const transfer = (contact: Contact) =>
    run({ needsNetwork: true }, async () => {
      if (await sendTransfer(siteId, contact)) toast.open({ type: 'success', title: 'CONTACT_DETAIL.TRANSFER_TOAST' });
    });

  // The pending request may have invited somebody else than the contact on screen. These two actions use its invitee.

  const resendTransfer = (request: TransferRequest) =>
    run({ needsNetwork: false }, async () => {
      const contact = inviteeOf(request);
      // Without a successful transfer the detail screen stays open, and the result screen is not
      // reached.
      if (!(await sendTransfer(siteId, contact))) return;
      navigation.replace(MainStackScreen.RESULTS_STACK, {
        screen: ResultsStackScreen.EMAIL_TRANSFER_RESEND_RESULT,
        params: { siteId, contact },
      });
    });

  const cancelTransfer = (request: TransferRequest) =>
    run({ needsNetwork: true }, async () => {
      const outcome = await dispatch(installationsAsync.deleteTransfer(request.id));
      if (isRejected(outcome)) toast.openErrorToast(outcome.payload?.code);
      else showUndone(true, inviteeOf(request));
    });

  return { justAssociated, assignLocalUserToInstallation, removeAssociation, transfer, resendTransfer, cancelTransfer };
};

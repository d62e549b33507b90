/*
 * Returns a function that either refuses the removal with a toast or opens a drawer to confirm it.
 * Only the drawer's button sends the request; its link just closes the drawer. A success ends with
 * a toast and `onRemoved`, a failure with a message and a new fetch of the technicians.
 */
import { isFulfilled } from '@reduxjs/toolkit';
import { authAsync } from '../../../account';
import { useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useTellFailure } from '../../../app/toasts/useTellFailure';
import { useInstallation } from '../../../domain/installations/useInstallation';
import { useTranslation } from '../../../i18n/i18n';
import { BOTTOM_SHEET_ID, COLORS, GenericDrawer, useBottomSheet, useLoader } from '../../../ui';

const DeleteTechnician = ({ onDeletePress, onAbortPress }: { onDeletePress: () => void; onAbortPress: () => void }) => {
  const { t } = useTranslation();

  return (
    <GenericDrawer
      circleIcon={{ name: 'delete', color: 'white', backgroundColor: COLORS.BG_BLUE }}
      title={t('DELETE_TECHNICIAN.TITLE')}
      description={t('DELETE_TECHNICIAN.DESCRIPTION')}
      buttonText={t('DELETE_TECHNICIAN.BUTTON')}
      leftButtonIcon="delete"
      onButtonPress={onDeletePress}
      linkText={t('DELETE_TECHNICIAN.LINK')}
      onLinkPress={onAbortPress}
    />
  );
};

/** Asks whether to remove a technician from the owner's list. One who looks after an installation has to stay. */
export const useRemoveTechnician = (technicianId: number, onRemoved: () => void) => {
  const dispatch = useThunkDispatch();
  const { open, close } = useBottomSheet();
  const { setLoader } = useLoader();
  const toast = useHelperToast();
  const tellFailure = useTellFailure();
  const { installations } = useInstallation();

  const remove = async () => {
    // Closed before the request starts, so the drawer does not offer the button again while the
    // request runs.
    close();
    setLoader(true);
    // The dispatch also resolves when the thunk was rejected, so the loader is cleared either way
    // before the outcome is examined.
    const outcome = await dispatch(authAsync.unassignTechnicianToUser(technicianId));
    setLoader(false);
    if (!isFulfilled(outcome)) {
      tellFailure(outcome.payload);
      // Another phone may have removed the technician.
      dispatch(authAsync.fetchTechnicianList());
      return;
    }
    toast.open({ type: 'success', title: 'TECHNICIAN_DETAIL.SUCCESS_DELETE_TOAST' });
    // Comes last because the caller may leave the page here, as the detail page does with
    // `goBack`.
    onRemoved();
  };

  return () => {
    // Judged by the installations held in the store, without asking the cloud. A single match is
    // enough to refuse, and no drawer opens.
    if (installations.some((installation) => installation.technicianId === technicianId)) {
      return toast.open({ type: 'error', title: 'TECHNICIAN_DETAIL.NOT_ALLOWED_TOAST' });
    }
    open({
      id: BOTTOM_SHEET_ID.DELETE_TECHNICIAN,
      content: <DeleteTechnician onDeletePress={remove} onAbortPress={close} />,
    });
  };
};

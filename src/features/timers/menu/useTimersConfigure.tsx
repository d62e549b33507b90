/*
 * Supplies the two actions of the timers' menu for one automation. Opening a list reads the
 * entries first and navigates only if that worked; synchronising the clock asks in a drawer, then
 * dispatches a thunk and reports the outcome in a toast. Both actions raise the loader while they
 * wait.
 */
import { useNavigation } from '@react-navigation/native';
import { isFulfilled } from '@reduxjs/toolkit';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useTranslation } from '../../../i18n/i18n';
import { BOTTOM_SHEET_ID, GenericDrawer, useBottomSheet, useLoader } from '../../../ui';
import { isInLocalInstallation } from '../../automations/status/automationStatus.selectors';
import type { TimersNavigation } from '../routes';
import type { EntryKind } from '../shared/entryKinds';
import { useRead } from '../shared/useRead';
import { setCurrentClock } from '../timers.thunks';

export const useTimersConfigure = (automationId: number) => {
  const { t } = useTranslation();
  const { navigate } = useNavigation<TimersNavigation>();
  const dispatch = useThunkDispatch();
  const read = useRead();
  const { setLoader } = useLoader();
  const { open, close } = useBottomSheet();
  const { genericSuccessToast, genericErrorToast } = useHelperToast();
  // Changes only the wording of the question; the same thunk runs in both cases.
  const isLocal = useAppSelector((state) => isInLocalInstallation(state, automationId));

  /** Reads the entries before it opens their list: the list, the details and the editor do not read them. */
  const openList = async (kind: EntryKind) => {
    setLoader(true);
    // The reads run one after the other. If the first fails, the second is not started, the menu
    // stays open and only the loader goes down.
    const isRead = (await read(kind.readInfo(automationId))) && (await read(kind.read(automationId)));
    if (isRead) navigate(kind.list, { automationId });
    setLoader(false);
  };

  const synchroniseClock = async () => {
    setLoader(true);
    // A dispatched async thunk resolves even when its work fails, so the outcome has to be tested;
    // a try/catch would not notice the failure.
    if (isFulfilled(await dispatch(setCurrentClock(automationId)))) genericSuccessToast();
    else genericErrorToast();
    // Closes the drawer after a failure too, so another attempt starts from the menu row.
    close();
    setLoader(false);
  };

  const askToSynchroniseClock = () =>
    open({
      id: BOTTOM_SHEET_ID.TIMERS_SYNC,
      content: (
        <GenericDrawer
          circleIcon={{ name: 'jetlag' }}
          title={t('TIMER.TIME_AND_DATE_SYNCHRONIZATION')}
          description={t(
            isLocal
              ? 'TIMER.TIME_AND_DATE_SYNCHRONIZATION_CONFIRM_LOCAL_SITE'
              : 'TIMER.TIME_AND_DATE_SYNCHRONIZATION_CONFIRM',
          )}
          buttonText={t('TIMER.SYNC')}
          onButtonPress={synchroniseClock}
          onLinkPress={close}
        />
      ),
    });

  return { openList, askToSynchroniseClock };
};

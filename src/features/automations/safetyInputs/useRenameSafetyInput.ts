import { useAppStore } from '../../../app/storeHooks';
import { installationsSelectors } from '../../../domain/installations';
import { installationsAsync } from '../../../operations/installations';
import { useOneAtATime } from '../../../ui';
import { useFailureDrawer } from '../useFailureDrawer';

/** Renames the safety input that is selected in the store. An empty name restores the board's own name. */
export const useRenameSafetyInput = (automationId: number, file: string, functionName: string) => {
  const { dispatch, getState } = useAppStore();
  const showFailure = useFailureDrawer(file);
  const runAlone = useOneAtATime();

  return (inputName: string, onRenamed: () => void) =>
    runAlone(async () => {
      if (!installationsSelectors.getAutomationSelectedSafetyInput(getState())) return;
      try {
        await dispatch(installationsAsync.editAutomationSafetyInput({ automationId, inputName })).unwrap();
        // The input is renamed even if the list can't be read after that.
        await dispatch(installationsAsync.fetchAutomationSafetyInputs(automationId));
        onRenamed();
      } catch (failure) {
        showFailure(functionName, failure);
      }
    });
};

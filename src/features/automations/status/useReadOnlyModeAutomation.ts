import { useAppDispatch, useAppSelector } from '../../../app/storeHooks';
import { installationsActions, installationsSelectors } from '../../../domain/installations';

/** In read-only mode, screens show the stored data of an automation and change nothing. */
export const useReadOnlyModeAutomation = () => {
  const dispatch = useAppDispatch();

  return {
    isReadOnlyModeAutomation: useAppSelector(installationsSelectors.isReadOnlyMode),
    setReadOnlyModeAutomation: (isReadOnly: boolean) => dispatch(installationsActions.setReadOnlyMode(isReadOnly)),
    resetReadOnlyModeAutomation: () => dispatch(installationsActions.resetReadOnlyMode()),
  };
};

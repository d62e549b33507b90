/*
 * Selects from the store what was created last, the filters and the device model errors, and adds
 * commands that several hooks and screens use. The commands are memoized apart from the selected
 * values, so a change in the store leaves them as they are. Callers may list a single command as a
 * dependency.
 */
import { useMemo } from 'react';
import { getIsUserTechnician } from '../../account/auth.selectors';
import { useAppSelector, useThunkDispatch } from '../../app/storeHooks';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import { technicianQiroKeyAsync } from '../../local/qiroKey';
import { installationsAsync } from '../../operations/installations';

/**
 * Takes the argument type from the operation itself, so the edit types below follow it. The
 * `never` parameter accepts functions whatever type their argument has.
 */
type Argument<Operation extends (argument: never) => unknown> = Parameters<Operation>[0];
type EditedInstallation = Argument<typeof technicianQiroKeyAsync.editInstallation>['installationEdited'];
type EditedAutomation = Argument<typeof technicianQiroKeyAsync.editAutomation>['automationEdited'];
type EditedGateway = Argument<typeof technicianQiroKeyAsync.editGateway>['gatewayEdited'];

/**
 * Holds action creators, not actions; `clearErrors` calls each one. An error whose reset is absent
 * from this list outlives `clearErrors`.
 */
const ERRORS_TO_CLEAR = [
  installationsActions.resetTransmitterError,
  installationsActions.resetInstallationsError,
  installationsActions.resetLocalTransmitterError,
  installationsActions.resetGroupError,
  installationsActions.resetCreateAutomationError,
  installationsActions.resetCreateGatewayError,
  installationsActions.resetCreateSubGatewayError,
];

/** What was created last, and the operations that the screens of an installation share. */
export const useSelectedInstallation = () => {
  const dispatch = useThunkDispatch();
  const isTechnician = useAppSelector(getIsUserTechnician);
  const filters = useAppSelector(installationsSelectors.getFilters);
  const createdAutomation = useAppSelector(installationsSelectors.getCreatedAutomation);
  const createdLocalTransmitter = useAppSelector(installationsSelectors.getCreatedLocalTransmitter);
  const deviceModelErrors = useAppSelector(installationsSelectors.getDevicesModelErrorscode);

  // `useDeviceDelete` lists `clearErrors` as a dependency of its own memo, which would be rebuilt
  // on every render if these functions were not stable.
  const commands = useMemo(
    () => ({
      clearSelectedDevices: () => dispatch(installationsActions.clearSelectedTransmitter()),
      // The three `modify…` functions resolve with the outcome, also when the edit fails.
      modifyInstallationFn: (installationEdited: EditedInstallation) =>
        dispatch(technicianQiroKeyAsync.editInstallation({ installationEdited })),
      modifyAutomationFn: (automationEdited: EditedAutomation) =>
        dispatch(technicianQiroKeyAsync.editAutomation({ automationEdited })),
      modifyGatewayFn: (gatewayEdited: EditedGateway) =>
        dispatch(technicianQiroKeyAsync.editGateway({ gatewayEdited })),
      // Unlike the edits above, this rejects on failure because of `unwrap`, so the caller must
      // catch. `useGiveUpInstallation` relies on that to skip its deletion when the fetch fails.
      fetchInstallations: () => dispatch(installationsAsync.fetchInstallations(isTechnician)).unwrap(),
      clearErrors: () => {
        // `useDeviceDelete` calls this before it sends a deletion, so that an old error is not
        // taken for the new outcome.
        for (const clear of ERRORS_TO_CLEAR) dispatch(clear());
      },
    }),
    [dispatch, isTechnician],
  );

  // The returned object is new on every render; depend on its members, not on the whole.
  return { filters, createdAutomation, createdLocalTransmitter, deviceModelErrors, ...commands };
};

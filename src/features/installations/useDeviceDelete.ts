import { useMemo } from 'react';
import { getIsUserTechnician } from '../../account/auth.selectors';
import { useAppSelector, useThunkDispatch } from '../../app/storeHooks';
import { isKDO24230 } from '../../domain/devices/deviceKinds';
import { installationsActions } from '../../domain/installations';
import { useInstallation } from '../../domain/installations/useInstallation';
import type { Transmitter, TransmitterGroup } from '../../domain/records/boardUsers';
import { technicianQiroKeyAsync } from '../../local/qiroKey';
import { installationsAsync } from '../../operations/installations';
import type { ThunkError } from '../../operations/returnError';
import { useSelectedInstallation } from './useSelectedInstallation';

/**
 * Deletes an installation or a device, whichever the identifier is of, or board users. Apart from that of a single board
 * user no deletion raises its failure: the result pages find it in the store.
 */
export const useDeviceDelete = (id?: number, onCompleted?: () => void) => {
  const dispatch = useThunkDispatch();
  const isTechnician = useAppSelector(getIsUserTechnician);
  const { clearErrors } = useSelectedInstallation();
  const { selectedInstallation: found, selectedDevice, getDeviceModelId } = useInstallation(id);
  // An installation that is gone must not be taken for the one that holds a device of the same number.
  const selectedInstallation = found?.id === id ? found : undefined;

  return useMemo(() => {
    const deleteTransmitter = async (transmitter: Transmitter) => {
      clearErrors();
      await dispatch(installationsAsync.deleteTransmitter(transmitter)).unwrap();
      onCompleted?.();
    };

    return {
      deleteInstallation: async () => {
        clearErrors();
        if (selectedInstallation)
          await dispatch(technicianQiroKeyAsync.deleteInstallation({ installationId: selectedInstallation.id }));
        onCompleted?.();
      },
      deleteDevice: async () => {
        clearErrors();
        if (selectedDevice) {
          const outcome = await dispatch(installationsAsync.deleteDevice({ device: selectedDevice, isTechnician }));
          const isDeleted = installationsAsync.deleteDevice.fulfilled.match(outcome);
          if (isDeleted) dispatch(installationsActions.setDeletedDevice(selectedDevice.Id));
        }
        onCompleted?.();
      },
      deleteTransmitter,
      deleteAllTransmitters: async (automationId: number, removeAllButLestra: boolean) => {
        clearErrors();
        await dispatch(
          installationsAsync.deleteAllTransmitters({
            automationId,
            ...(isKDO24230(getDeviceModelId()) && { removeAllButLestra }),
          }),
        );
        onCompleted?.();
      },
      deleteTransmitterGroup: async ({ items }: TransmitterGroup) => {
        clearErrors();
        let failure: ThunkError | undefined;
        for (const transmitter of items) {
          const outcome = await dispatch(installationsAsync.deleteTransmitter(transmitter));
          if (installationsAsync.deleteTransmitter.rejected.match(outcome)) failure = outcome.payload;
        }
        // Each success clears the error that a failure before it has left.
        if (failure) dispatch(installationsActions.setTransmitterError(failure));
        else dispatch(installationsActions.setSelectedTransmitterGroup(undefined));
        onCompleted?.();
      },
      /** Does not wait: whether it fails shows in the store. */
      deleteItemInGroupTransmitter: (transmitter: Transmitter) => {
        clearErrors();
        dispatch(installationsActions.setSelectedTransmitter(transmitter));
        deleteTransmitter(transmitter).catch(() => {});
      },
      // Only in the store
      deleteDeviceAct: () => {
        if (selectedDevice) dispatch(installationsActions.deleteDeviceAct(selectedDevice));
      },
      deleteInstallationAct: () => {
        if (selectedInstallation) dispatch(installationsActions.deleteInstallationAct(selectedInstallation.id));
      },
    };
  }, [dispatch, isTechnician, clearErrors, selectedInstallation, selectedDevice, getDeviceModelId, onCompleted]);
};

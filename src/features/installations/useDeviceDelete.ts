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
 * Deletes the installation or device with the identifier `id`, or board users. Only `deleteTransmitter` throws when it
 * fails; the result pages read the errors of the others from the store.
 */
export const useDeviceDelete = (id?: number, onCompleted?: () => void) => {
  const dispatch = useThunkDispatch();
  const isTechnician = useAppSelector(getIsUserTechnician);
  const { clearErrors } = useSelectedInstallation();
  const { selectedInstallation: found, selectedDevice, getDeviceModelId } = useInstallation(id);
  // After an installation is deleted, `useInstallation` may find one that has a device with the same identifier.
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
        // Set again, because a later success clears the error of an earlier failure.
        if (failure) dispatch(installationsActions.setTransmitterError(failure));
        else dispatch(installationsActions.setSelectedTransmitterGroup(undefined));
        onCompleted?.();
      },
      /** Does not wait for the deletion; a failure is found in the store. */
      deleteItemInGroupTransmitter: (transmitter: Transmitter) => {
        clearErrors();
        dispatch(installationsActions.setSelectedTransmitter(transmitter));
        deleteTransmitter(transmitter).catch(() => {});
      },
      // `deleteDeviceAct` and `deleteInstallationAct` delete only from the store.
      deleteDeviceAct: () => {
        if (selectedDevice) dispatch(installationsActions.deleteDeviceAct(selectedDevice));
      },
      deleteInstallationAct: () => {
        if (selectedInstallation) dispatch(installationsActions.deleteInstallationAct(selectedInstallation.id));
      },
    };
  }, [dispatch, isTechnician, clearErrors, selectedInstallation, selectedDevice, getDeviceModelId, onCompleted]);
};

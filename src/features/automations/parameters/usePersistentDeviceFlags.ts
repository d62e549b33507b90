/*
 * Gives a component the stored notice flags of one device, with functions to set and reset them
 * through the store. The flags come from a selector, so the component renders again when they
 * change.
 */
import { useAppDispatch, useAppSelector } from '../../../app/storeHooks';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import type { PersistentDeviceFlags } from '../../../domain/records/devices';

/** The notices that the user has chosen not to see again for this device. */
export const usePersistentDeviceFlags = (deviceId: number) => {
  const dispatch = useAppDispatch();

  // Despite its name, `getPersistentDeviceFlags` holds the flags themselves, not a function.
  return {
    getPersistentDeviceFlags: useAppSelector((state) =>
      installationsSelectors.getPersistentDeviceFlags(state, deviceId),
    ),
    setPersistentDeviceFlags: (flags: PersistentDeviceFlags) =>
      dispatch(installationsActions.setPersistentDeviceFlags({ deviceId, flags })),
    resetPersistentDeviceFlags: () => dispatch(installationsActions.resetPersistentDeviceFlags(deviceId)),
  };
};

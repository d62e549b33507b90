/*
 * Shows the outcome of deleting one device and brings the store in line with it when the page
 * closes. The deletion counts as successful only while the store names this device as the deleted
 * one. The user can retry from the page, and the last outcome decides the cleanup. Until the page
 * is left, the device stays in the store.
 */
import { useEffect, useEffectEvent } from 'react';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import type { Customer } from '../../domain/records/people';
import { useDeviceDelete } from '../../features/installations/useDeviceDelete';
import { useTranslation } from '../../i18n/i18n';
import { routesToInstallation, useRebuiltStack } from '../navigation/mainStackRoutes';
import { MainStackScreen } from '../navigation/routes';
import { useAppDispatch } from '../storeHooks';
import { DeletionResult } from './DeletionResult';
import { useDeletionOutcome } from './useDeletionOutcome';

interface DeviceDeletionResultProps {
  deviceId: number;
  siteId?: number | null;
  impersonificationUser?: Customer;
  title: string;
  subtitle: string;
  failure: string;
  cancel: () => void;
}

/** The result page for the deletion of a gateway or an automation. */
export const DeviceDeletionResult = ({
  deviceId,
  siteId,
  impersonificationUser,
  ...page
}: DeviceDeletionResultProps) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const rebuildStack = useRebuiltStack();
  const { deleteDevice, deleteDeviceAct } = useDeviceDelete(deviceId);
  const { hasFailed, retry } = useDeletionOutcome(
    (state) => installationsSelectors.getDeletedDeviceId(state) !== deviceId,
  );

  // Runs when the page unmounts, whichever way it is left.
  const settle = useEffectEvent(() => {
    if (hasFailed) {
      // The deletion has set the read-only mode, but the device still exists.
      dispatch(installationsActions.resetReadOnlyMode());
      return;
    }
    deleteDeviceAct();
  });
  // The empty list ties the cleanup to the unmount, and the effect event lets it read the current
  // `hasFailed`. If the first attempt fails and a retry succeeds, the device is removed; a plain
  // closure would still see the first failure.
  useEffect(() => () => settle(), []);

  return (
    <DeletionResult
      {...page}
      textButton={t('DELETE_INSTALLATION_AND_DEVICE_RESULT.CONFIRMED.BUTTON_DEVICE')}
      onPress={() => rebuildStack(routesToInstallation({ siteId, impersonificationUser }))}
      hasFailed={hasFailed}
      wayBackTo={MainStackScreen.INSTALLATION_DETAILS}
      retry={() => retry(deleteDevice)}
    />
  );
};

import { installationsSelectors } from '../../domain/installations';
import type { Customer } from '../../domain/records/people';
import { useDeviceDelete } from '../../features/installations/useDeviceDelete';
import { useTranslation } from '../../i18n/i18n';
import { DeletionResult } from './DeletionResult';
import { routesToInstallation, useRebuiltStack } from './mainStackRoutes';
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

/** How the deletion of a gateway or of an automation ended. */
export const DeviceDeletionResult = ({
  deviceId,
  siteId,
  impersonificationUser,
  ...page
}: DeviceDeletionResultProps) => {
  const { t } = useTranslation();
  const rebuildStack = useRebuiltStack();
  const { deleteDevice, deleteDeviceAct } = useDeviceDelete(deviceId);
  const { hasFailed, retry } = useDeletionOutcome((state) => !!installationsSelectors.getInstallationsError(state));

  const goToInstallation = () => {
    rebuildStack(routesToInstallation({ siteId, impersonificationUser }));
    // Only now: the screens below still showed the device.
    deleteDeviceAct();
  };

  return (
    <DeletionResult
      {...page}
      textButton={t('DELETE_INSTALLATION_AND_DEVICE_RESULT.CONFIRMED.BUTTON_DEVICE')}
      onPress={goToInstallation}
      hasFailed={hasFailed}
      retry={() => retry(deleteDevice)}
    />
  );
};

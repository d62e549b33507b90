import { useTranslation } from '../../i18n/i18n';
import type { ResultsStackProps } from '../navigation/routeParams';
import type { ResultsStackScreen } from '../navigation/routes';
import { DeviceDeletionResult } from './DeviceDeletionResult';

/** The result page for the deletion of a gateway or sub-gateway. */
export const DeleteDeviceResult = ({
  route,
  navigation,
}: ResultsStackProps<ResultsStackScreen.DELETE_DEVICE_RESULT>) => {
  const { t } = useTranslation();
  const { device, impersonificationUser } = route.params;

  return (
    <DeviceDeletionResult
      deviceId={device.id}
      siteId={device.siteId}
      impersonificationUser={impersonificationUser}
      title={t('DELETE_INSTALLATION_AND_DEVICE_RESULT.CONFIRMED.TITLE_GATEWAY')}
      subtitle={t('DELETE_INSTALLATION_AND_DEVICE_RESULT.CONFIRMED.DESCRIPTION_GATEWAY', { gateway: device.name })}
      failure={t('DELETE_INSTALLATION_AND_DEVICE_RESULT.NOT_CONFIRMED.DESCRIPTION_GATEWAY')}
      cancel={navigation.goBack}
    />
  );
};

/*
 * Confirms that a device was shared and offers two ways on, both of which rebuild the main stack.
 * The button opens the list of enabled users above the installation, and the link opens the
 * installation alone.
 */
import { useInstallation } from '../../domain/installations/useInstallation';
import { useTranslation } from '../../i18n/i18n';
import { ShareDeviceScreen } from '../navigation/featureRoutes';
import { routesToInstallation, useRebuiltStack } from '../navigation/mainStackRoutes';
import type { ResultsStackProps } from '../navigation/routeParams';
import { MainStackScreen, type ResultsStackScreen } from '../navigation/routes';
import { SuccessPage } from './SuccessPage';

export const ShareDeviceResult = ({ route }: ResultsStackProps<ResultsStackScreen.SHARE_DEVICE_RESULT>) => {
  const { t } = useTranslation();
  const rebuildStack = useRebuiltStack();
  const { deviceId, email, impersonificationUser } = route.params;
  const { selectedDevice } = useInstallation(deviceId);

  // The route has only the device's id, so the site comes from the store: device 70 of site 7
  // leads to installation 7.
  const toInstallation = routesToInstallation({ siteId: selectedDevice?.SiteId, impersonificationUser });
  // As the only route of its stack, the list has no sharing steps beneath it, and going back leads
  // to the installation.
  const enabledUsers = {
    name: ShareDeviceScreen.ENABLED_FINAL_USER,
    params: { deviceId, impersonificationUser },
  };

  return (
    <SuccessPage
      title={t('SHARE_DEVICE_RESULT.TITLE')}
      subtitle={t('SHARE_DEVICE_RESULT.DESCRIPTION', { email })}
      textButton={t('SHARE_DEVICE_RESULT.BUTTON')}
      onPress={() =>
        rebuildStack([
          ...toInstallation,
          { name: MainStackScreen.SHARE_DEVICE_STACK, state: { routes: [enabledUsers] } },
        ])
      }
      textLink={t('SHARE_DEVICE_RESULT.LINK')}
      onPressLink={() => rebuildStack(toInstallation)}
    />
  );
};

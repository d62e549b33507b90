import { useInstallation } from '../../domain/installations/useInstallation';
import type { Customer } from '../../domain/records/people';
import { useTranslation } from '../../i18n/i18n';
import { routesToAutomation, useRebuiltStack } from '../navigation/mainStackRoutes';
import { SuccessPage } from './SuccessPage';

interface ConfigurationDoneProps {
  deviceId: number;
  impersonificationUser?: Customer;
  title: string;
  subtitle: string;
}

/** The result page for a saved or changed configuration. It leads back to the automation. */
export const ConfigurationDone = ({ deviceId, impersonificationUser, ...texts }: ConfigurationDoneProps) => {
  const { t } = useTranslation();
  const rebuildStack = useRebuiltStack();
  const { selectedDevice } = useInstallation(deviceId);

  const goToAutomation = () => {
    if (!selectedDevice) return;
    rebuildStack(routesToAutomation({ siteId: selectedDevice.SiteId, deviceId, impersonificationUser }));
  };

  return <SuccessPage {...texts} textButton={t('GENERIC_ERROR_DRAWER.AUTOMATION')} onPress={goToAutomation} />;
};

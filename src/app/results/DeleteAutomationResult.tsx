import { useState } from 'react';
import { useInstallation } from '../../domain/installations/useInstallation';
import { useTranslation } from '../../i18n/i18n';
import type { ResultsStackProps } from '../navigation/routeParams';
import { MainStackScreen, type ResultsStackScreen } from '../navigation/routes';
import { DeviceDeletionResult } from './DeviceDeletionResult';

export const DeleteAutomationResult = ({
  route,
  navigation,
}: ResultsStackProps<ResultsStackScreen.DELETE_AUTOMATION_RESULT>) => {
  const { t } = useTranslation();
  const { automationId, siteId, automationName, impersonificationUser } = route.params;
  // Read once, because the automation disappears from the store after the deletion.
  const [heldName] = useState(useInstallation(automationId).selectedDevice?.Name);
  const automation = automationName ?? heldName;

  return (
    <DeviceDeletionResult
      deviceId={automationId}
      siteId={siteId}
      impersonificationUser={impersonificationUser}
      title={t('DELETE_INSTALLATION_AND_DEVICE_RESULT.CONFIRMED.TITLE_AUTOMATION')}
      subtitle={t('DELETE_INSTALLATION_AND_DEVICE_RESULT.CONFIRMED.DESCRIPTION_AUTOMATION', { automation })}
      failure={t('DELETE_INSTALLATION_AND_DEVICE_RESULT.NOT_CONFIRMED.DESCRIPTION')}
      cancel={() =>
        navigation.replace(MainStackScreen.AUTOMATION_DETAILS, { deviceId: automationId, impersonificationUser })
      }
    />
  );
};

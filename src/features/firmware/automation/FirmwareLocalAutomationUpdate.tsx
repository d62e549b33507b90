/*
 * Connects `useLocalAutomationUpdate`, which decides what can be installed and when, with the
 * template that shows the files. The route brings the downloaded files, but the template gets only
 * `offered`, the part that suits the board's versions. `AutomationUpdateScreen` stands around both
 * and hides the template while the board is locked.
 */
import type { FirmwaresStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import type { FirmwaresStackProps } from '../routes';
import { FirmwareUpdateTemplate } from '../update/FirmwareUpdateTemplate';
import { UpdateHeader } from '../update/UpdateScreen';
import { useTitleWithStage } from '../useTitleWithStage';
import { AutomationUpdateScreen } from './AutomationUpdateScreen';
import { useLocalAutomationUpdate } from './useLocalAutomationUpdate';

/** Updates the board behind the KEY, one file at a time. */
export const FirmwareLocalAutomationUpdate = ({
  route,
}: FirmwaresStackProps<FirmwaresStackScreen.FIRMWARE_LOCAL_AUTOMATION_UPDATE>) => {
  const { t } = useTranslation();
  const title = useTitleWithStage(t('AUTOMATION_SETUP_AND_CONFIG.FIRMWARE_UPGRADE'));
  const { deviceId, downloadFileDataList } = route.params;
  // The hook runs even while the board is locked, because the lock replaces the children and not
  // this component.
  const { offered, obstacle, selection, canStart, start } = useLocalAutomationUpdate(deviceId, downloadFileDataList);

  return (
    <AutomationUpdateScreen deviceId={deviceId} header={<UpdateHeader title={title} />}>
      <FirmwareUpdateTemplate
        {...selection}
        downloadFileDataList={offered}
        hasAvailableUpdate={offered.length > 0}
        obstacle={obstacle}
        updateButtonDisabled={!canStart}
        showConfirmDrawer={false}
        onStartUpdateConfirmed={start}
      />
    </AutomationUpdateScreen>
  );
};

/*
 * Joins the cloud update logic of `useRemoteUpdate` to the shared update template. While
 * `isRunning` is true, the banner is visible and the button is disabled. `start` runs only after
 * the template's confirmation, which is on by default.
 */
import { StyleSheet } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import type { RemoteUpdateParams } from '../routes';
import { FirmwareUpdateTemplate } from '../update/FirmwareUpdateTemplate';
import { UpdateScreen } from '../update/UpdateScreen';
import { GatewayStatusInfoCard } from './GatewayStatusInfoCard';
import { type Refresh, useRemoteUpdate } from './useRemoteUpdate';

interface RemoteUpdateProps extends RemoteUpdateParams {
  deviceId: number;
  refresh: Refresh;
}

/** Updates a device through the cloud. The device's status has to be polled by the caller or by a screen below. */
export const RemoteUpdate = ({ deviceId, component, fwVersion, hasAvailableUpdate, refresh }: RemoteUpdateProps) => {
  const { t } = useTranslation();
  const { isRunning, start } = useRemoteUpdate({ deviceId, component }, refresh);

  // No files are passed, so the template shows `fwVersion` alone, without a date or release notes.
  return (
    <UpdateScreen>
      {isRunning && <GatewayStatusInfoCard text={t('UPLOAD_DRAWER_FILE.TITLE')} style={styles.banner} />}
      <FirmwareUpdateTemplate
        fwVersion={fwVersion}
        hasAvailableUpdate={hasAvailableUpdate}
        hideList
        updateButtonDisabled={isRunning || !hasAvailableUpdate}
        onStartUpdateConfirmed={start}
      />
    </UpdateScreen>
  );
};

/**
 * Replaces the card's radius of 8, because the card puts the `style` it receives last.
 */
const styles = StyleSheet.create({ banner: { borderRadius: 0 } });

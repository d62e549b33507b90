import { useState } from 'react';
import type { FirmwaresStackScreen } from '../../../app/navigation/featureRoutes';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useAccessPoint } from '../../../local/screens/useAccessPoint';
import { TftpState } from '../../../local/tftp/tftp.types';
import type { FirmwaresStackProps } from '../routes';
import { FirmwareUpdateTemplate } from '../update/FirmwareUpdateTemplate';
import { UpdateScreen } from '../update/UpdateScreen';
import { outcomeToast } from '../update/useLibraryUpload';
import { useUploadSheet } from '../update/useUploadSheet';
import { UploadDrawerFile } from './UploadDrawerFile';

/** Updates the KEY, or the gateway of its family, through its own access point. The opener has chosen the files. */
export const FirmwareLocalQiroKeyAndGwUpdate = ({
  route,
}: FirmwaresStackProps<FirmwaresStackScreen.FIRMWARE_LOCAL_QIRO_KEY_AND_GW_UPDATE>) => {
  const { downloadFileDataList } = route.params;
  const hasFiles = downloadFileDataList.length > 0;
  const hasAvailableUpdate = hasFiles && route.params.hasAvailableUpdate;
  const toasts = useHelperToast();
  const { openUpload, closeUpload } = useUploadSheet();
  // The files were chosen for the device whose Wi-Fi the phone was on, and for that device's inactive partition.
  const [ssid] = useState(useAppSelector(settingsSelectors.getCurrentWifiSsid));
  const { whenConnected } = useAccessPoint(ssid ?? '');
  const [selectedIndex, setSelectedIndex] = useState(0);
  // After a success this stays true: the device then runs from the partition that these files are for.
  const [isUploading, setUploading] = useState(false);

  const finish = (state: TftpState) => {
    const isSuccess = state === TftpState.TFTP_STATE_TRANSMISSION_COMPLETED;
    toasts.open(outcomeToast(isSuccess));
    closeUpload();
    if (!isSuccess) setUploading(false);
  };

  const cancel = () => {
    closeUpload();
    setUploading(false);
  };

  const start = async () => {
    const chosen = downloadFileDataList.at(selectedIndex);
    if (!chosen) return;
    setUploading(
      await openUpload(chosen, (file) => (
        <UploadDrawerFile {...file} onFinishTrasmission={finish} onLinkPress={cancel} />
      )),
    );
  };

  return (
    <UpdateScreen>
      <FirmwareUpdateTemplate
        downloadFileDataList={downloadFileDataList}
        hasAvailableUpdate={hasAvailableUpdate}
        obstacle={route.params.hasAvailableUpdate && !hasFiles ? 'NO_RELEASE_KNOWN' : undefined}
        selectedIndex={selectedIndex}
        onSelectedFile={setSelectedIndex}
        updateButtonDisabled={!hasAvailableUpdate || isUploading}
        showConfirmDrawer={false}
        onStartUpdateConfirmed={whenConnected(start)}
      />
    </UpdateScreen>
  );
};

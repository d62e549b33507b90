/*
 * Compares the gateway's version with the supplied release and uploads the file if the gateway is
 * outdated. `usePanelVersion` provides the comparison, `useFileSelection` the file, and
 * `useUploadSheet` the checked upload, after which the version is read again. In recovery mode no
 * version is asked for, and the button passes the picked file on to the recovery screen.
 */
import { useState } from 'react';
import { FirmwaresStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import type { FirmwaresStackProps } from '../routes';
import { FirmwareUpdateTemplate } from '../update/FirmwareUpdateTemplate';
import { UpdateHeader, UpdateScreen } from '../update/UpdateScreen';
import { useFileSelection } from '../update/useFileSelection';
import { useUploadSheet } from '../update/useUploadSheet';
import { onboardingHeader } from './onboardingStep';
import { UploadLocalFw } from './UploadLocalFw';
import { useOnboardingHandOver } from './useOnboardingHandOver';
import { usePanelVersion } from './usePanelVersion';

/** Updates the access-control gateway behind the KEY. For a recovery it only lets the user pick the release. */
export const FirmwareLocalVykaUpdate = (
  props: FirmwaresStackProps<FirmwaresStackScreen.FIRMWARE_LOCAL_VYKA_UPDATE>,
) => {
  const { t } = useTranslation();
  const { route, navigation } = props;
  const { downloadFileDataList, recoveryMode = false } = route.params;
  // The rest, `selectedIndex` and `onSelectedFile`, goes to the template unchanged.
  const { selectedFile, ...selection } = useFileSelection(downloadFileDataList);
  const { openUpload, closeUpload } = useUploadSheet();
  const [isUploading, setUploading] = useState(false);
  const onVersion = useOnboardingHandOver(props);
  const { isOutdated, isSilent, readAfterRestart } = usePanelVersion({
    fwRelease: downloadFileDataList[0]?.fwRelease,
    isAsked: !recoveryMode,
    onVersion,
  });
  const hasFiles = downloadFileDataList.length > 0;
  // A recovery offers its files whatever the version. Otherwise an unknown version, where
  // `isOutdated` is undefined, counts as no update.
  const hasAvailableUpdate = hasFiles && (recoveryMode || !!isOutdated);
  // Until the first answer or silence only the header is drawn. Otherwise the page would briefly
  // claim that the version could not be read.
  const isFirstRead = !recoveryMode && isOutdated === undefined && !isSilent;
  // Used only while `isOutdated` is undefined. With files the version is what is missing; without
  // files there is no release to compare with.
  const whyUnknown = hasFiles ? 'VERSION_NOT_READ' : 'NO_RELEASE_KNOWN';

  const finish = (outcome: 'success' | 'error') => {
    setUploading(false);
    // After an error the version is not read again, and the button is enabled for another try.
    if (outcome === 'success') readAfterRestart();
  };

  const start = async () => {
    // In a normal update the rows are hidden, so a file is selected only when the list has exactly
    // one.
    if (!selectedFile) return;
    if (recoveryMode)
      return navigation.navigate(FirmwaresStackScreen.FIRMWARE_LOCAL_VYKA_RECOVERY, { downloadFileData: selectedFile });
    // True once the drawer is open, which keeps the button disabled until `finish`. False if the
    // file failed the check, so `finish` is not needed then.
    setUploading(
      await openUpload(selectedFile, (file) => (
        <UploadLocalFw {...file} onFinishUpdate={finish} onButtonLinkPress={closeUpload} />
      )),
    );
  };

  const title = recoveryMode ? t('GATEWAY_INFO.FIRMWARE_VERSION') : undefined;
  // The onboarding header takes precedence, so `title` matters only outside the onboarding.
  return (
    <UpdateScreen header={onboardingHeader(route.params, navigation.goBack) ?? <UpdateHeader title={title} />}>
      {!isFirstRead && (
        <FirmwareUpdateTemplate
          {...selection}
          downloadFileDataList={downloadFileDataList}
          hasAvailableUpdate={hasAvailableUpdate}
          obstacle={isOutdated === undefined && !hasAvailableUpdate ? whyUnknown : undefined}
          label="fwRelease"
          hideList={!recoveryMode}
          recoveryMode={recoveryMode}
          updateButtonDisabled={!hasAvailableUpdate || !selectedFile || isUploading}
          showConfirmDrawer={false}
          onStartUpdateConfirmed={start}
        />
      )}
    </UpdateScreen>
  );
};

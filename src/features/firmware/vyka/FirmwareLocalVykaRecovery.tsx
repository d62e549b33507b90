/*
 * Leads from the chosen release to its upload in boot loader mode. The template's button opens a
 * hint sheet, the button of that sheet calls `recover`, and `openUpload` checks the file before it
 * shows the upload drawer. `isRecovering` blocks a second start until `finish` runs.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { FirmwaresStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonText, DEFAULT_BUTTON_STICKY_VIEW_STYLE, useBottomSheet } from '../../../ui';
import type { FirmwaresStackProps } from '../routes';
import { FirmwareUpdateTemplate } from '../update/FirmwareUpdateTemplate';
import { UpdateScreen } from '../update/UpdateScreen';
import { useUploadSheet } from '../update/useUploadSheet';
import { FirmwareTipRecovery } from './FirmwareTipRecovery';
import { UploadLocalFw } from './UploadLocalFw';

/** Sends a release to the boot loader of an access-control gateway whose firmware does not start. */
export const FirmwareLocalVykaRecovery = ({
  route,
  navigation,
}: FirmwaresStackProps<FirmwaresStackScreen.FIRMWARE_LOCAL_VYKA_RECOVERY>) => {
  const { t } = useTranslation();
  const { downloadFileData } = route.params;
  const sheet = useBottomSheet();
  const { openUpload, closeUpload } = useUploadSheet();
  const [isRecovering, setRecovering] = useState(false);

  // Runs after a success and after an error alike, since the outcome is not read. Both end the
  // recovery and return to the first screen of the stack.
  const finish = () => {
    setRecovering(false);
    // After a cancel the user may have left the screen already.
    if (navigation.isFocused()) navigation.popToTop();
  };

  // `openUpload` resolves when the drawer has been opened, not when the upload is over. True
  // therefore means that an upload has begun. For a missing or damaged file it is false, and the
  // button stays enabled for another try.
  const recover = async () =>
    setRecovering(
      await openUpload(downloadFileData, (file) => (
        <UploadLocalFw {...file} bootloaderMode recoveryMode onFinishUpdate={finish} onButtonLinkPress={closeUpload} />
      )),
    );

  // Takes the place of the template's confirmation, which is switched off below: nothing is sent
  // until the user presses the button under the hint.
  const showHint = () =>
    sheet.open({
      title: t('FIRMWARE_LOCAL_RECOVERY.TIP.TITLE'),
      keepMaxHeight: true,
      content: <FirmwareTipRecovery />,
      stickyFooter: (
        <View style={DEFAULT_BUTTON_STICKY_VIEW_STYLE}>
          <ButtonText onPress={recover}>{t('GLOBAL.DONE')}</ButtonText>
        </View>
      ),
    });

  // `hasAvailableUpdate` is fixed to true because the release was already picked. No installed
  // version is compared here.
  return (
    <UpdateScreen>
      <FirmwareUpdateTemplate
        downloadFileDataList={[downloadFileData]}
        hasAvailableUpdate
        hideList
        label="fwRelease"
        updateButtonLabel={t('FIRMWARE_LOCAL_RECOVERY.TIP.RECOVERY_MODE_BUTTON')}
        updateButtonDisabled={isRecovering}
        showConfirmDrawer={false}
        onStartUpdateConfirmed={showHint}
      />
    </UpdateScreen>
  );
};

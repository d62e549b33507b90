/*
 * Builds its warnings on one shared function, `warn`, which supplies the title, the icon, the
 * support link and the way back to the scanner. The openers add their sentences and the main
 * button. Closing the sheet re-arms the scanner through `readAgain`, as does a main button without
 * an action of its own; the two firmware warnings lead to firmware screens instead. The support
 * link first gives up an installation that was created in this flow.
 */
import { useNavigation } from '@react-navigation/native';
import { FirmwaresStackScreen } from '../../../app/navigation/featureRoutes';
import { useSupportTab } from '../../../app/navigation/mainStackRoutes';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useAppStore } from '../../../app/storeHooks';
import { installationsSelectors } from '../../../domain/installations';
import type { DownloadFileData } from '../../../domain/records/firmware';
import { useTranslation } from '../../../i18n/i18n';
import { error } from '../../../platform/logger';
import { BOTTOM_SHEET_ID, GenericInfoDrawer, useBottomSheet, useLoader } from '../../../ui';
import { useGiveUpInstallation } from '../../installations/useGiveUpInstallation';
import { useSelectedInstallation } from '../../installations/useSelectedInstallation';
import { SCAN_LOG_FILE, type ScanPurpose } from './scan.types';

/**
 * Without `onButtonPress`, the main button just closes the sheet and re-arms the scanner.
 */
type Warning = { id: BOTTOM_SHEET_ID; sentences: string[]; buttonText: string; onButtonPress?: () => void };

/** The drawers that explain why a gateway cannot be claimed. */
export const useKeycodeDrawers = (
  { isNewInstallation, siteId, impersonificationUser }: ScanPurpose,
  readAgain: () => void,
) => {
  const { t } = useTranslation();
  const { navigate } = useNavigation<MainStackNavigation>();
  const { getState } = useAppStore();
  const { open, close } = useBottomSheet();
  const { setLoader } = useLoader();
  const openSupport = useSupportTab();
  const { fetchInstallations } = useSelectedInstallation();
  const giveUpInstallation = useGiveUpInstallation();

  // Gives up the installation before leaving, under the loader because that step is awaited. The
  // scanner is not re-armed here, since the user goes on to the support tab.
  const contactSupport = async () => {
    setLoader(true);
    // Only an installation created in this flow is given up; one that existed before has to stay.
    if (isNewInstallation && siteId) await giveUpInstallation(siteId);
    close();
    setLoader(false);
    openSupport();
  };

  // A button that opens another screen need not re-arm the scanner: it is armed when this screen is shown again.
  const warn = ({ id, sentences, buttonText, onButtonPress = readAgain }: Warning) =>
    open({
      id,
      closeAction: readAgain,
      content: (
        <GenericInfoDrawer
          title={t('GLOBAL.WARNING')}
          icon="warning-icon"
          description={sentences.join(' ')}
          buttonText={buttonText}
          onCloseAction={() => {
            // The sheet closes before the action runs, so it does not remain over a screen that
            // the action opens.
            close();
            onButtonPress();
          }}
          buttonLinkText={t('GLOBAL.CONTACT_ASSISTANCE')}
          onPressButtonLink={contactSupport}
        />
      ),
    });

  // Searches all devices of the user, so the installation named in the warning can be another one
  // than the one being set up. The refresh is a best effort: if it fails, the warning still opens.
  const openBelongsToMe = async (keycode: string) => {
    // A function and not a value, because the store has to be read again after the refresh.
    const find = () => installationsSelectors.getAllUserDevices(getState()).find(({ keyCode }) => keyCode === keycode);
    // The gateway is not held yet if the answer to its claim was lost, or if another phone has added it.
    if (!find()) await fetchInstallations().catch(() => {});
    // If the gateway is still not listed, `device` is undefined, no installation name is found,
    // and the second sentence of the warning is left out.
    const device = find();
    const installation = device?.siteId && installationsSelectors.getInstallationById(getState(), device.siteId)?.name;
    const message = `kc **** belongs to me in site ${device?.siteId}`;
    error({ file: SCAN_LOG_FILE, functionName: 'onCreateGateway', message });

    warn({
      id: BOTTOM_SHEET_ID.KEYCODE_BELONGS_TO_ME,
      sentences: [
        t('GLOBAL.ERRORS_MESSAGE.KEYCODE_ALREADY_CLAIMED_BY_YOU_IN_YOUR_SITE', { keycode }),
        installation
          ? t('GLOBAL.ERRORS_MESSAGE.KEYCODE_ALREADY_CLAIMED_BY_YOU_IN_YOUR_SITE_SECOND_PART', { installation })
          : '',
      ],
      buttonText: t('GLOBAL.OK_UNDERSTOOD'),
    });
  };

  const openNeedsUpgrade = (keycode: string, downloadFileDataList: DownloadFileData[]) =>
    warn({
      id: BOTTOM_SHEET_ID.NEED_LOCAL_FW_UPGRADE,
      sentences: [
        t('GLOBAL.ERRORS_MESSAGE.KEYCODE_NEED_FW_UPGRADE_TO_AUTO_UNCLAIMED', { keycode }),
        t('GLOBAL.ERRORS_MESSAGE.KEYCODE_NEED_FW_UPGRADE_TO_AUTO_UNCLAIMED_GO_TO_FW_LOCAL_UPGRADE'),
      ],
      buttonText: t('GLOBAL.GO_ON'),
      // The firmware screen cannot see this hook's values, so the keycode, the installation and
      // the acting user travel as params. The upgrade is numbered as step 1 of 5.
      onButtonPress: () =>
        navigate(MainStackScreen.FIRMWARE_STACK, {
          screen: FirmwaresStackScreen.FIRMWARE_LOCAL,
          params: {
            downloadFileDataList,
            onboardingFlow: true,
            keycode,
            description: [
              t('VYKA_NEED_LOCAL_FW_UPGRADE_TO_PROCEED.DESCRIPTION'),
              t('FIRMWARE_LOCAL_RECOVERY.DESCRIPTION'),
            ].join('\n'),
            isNewInstallation,
            siteId,
            impersonificationUser,
            step: 1,
            totalStep: 5,
          },
        }),
    });

  const openFirmwareIsMissing = (keycode: string) =>
    warn({
      id: BOTTOM_SHEET_ID.NEED_LOCAL_FW_UPGRADE_FW_IS_MISSING,
      sentences: [
        t('GLOBAL.ERRORS_MESSAGE.KEYCODE_NEED_FW_UPGRADE_TO_AUTO_UNCLAIMED', { keycode }),
        t('GLOBAL.ERRORS_MESSAGE.KEYCODE_NEED_FW_UPGRADE_TO_AUTO_UNCLAIMED_BUT_FW_IS_MISSING'),
      ],
      buttonText: t('FIRMWARE_UPGRADE.BUTTON'),
      // Opens the firmware screen without params: unlike the local upgrade, no keycode or
      // installation is handed on.
      onButtonPress: () => navigate(MainStackScreen.FIRMWARE_STACK, { screen: FirmwaresStackScreen.FIRMWARE_UPGRADE }),
    });

  return { openBelongsToMe, openNeedsUpgrade, openFirmwareIsMissing };
};

/*
 * Links the reading of a firmware version to the remaining steps of adding a gateway. The returned
 * function ignores versions outside onboarding, only logs one that is too old, and otherwise opens
 * a locked sheet. From there the user goes on to the first onboarding step or turns to assistance.
 */
import { type FirmwaresStackScreen, VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useSupportTab } from '../../../app/navigation/mainStackRoutes';
import { MainStackScreen } from '../../../app/navigation/routes';
import { MIN_FW_VER_FOR_AUTO_UNCLAIMED } from '../../../domain/enumerations/accessControl';
import { i18n } from '../../../i18n/i18n';
import { info } from '../../../platform/logger';
import { BOTTOM_SHEET_ID, GenericInfoDrawer, useBottomSheet, useLoader } from '../../../ui';
import { useGiveUpInstallation } from '../../installations/useGiveUpInstallation';
import { compareVersions } from '../compareVersions';
import type { FirmwaresStackProps } from '../routes';
import { nextStep } from './onboardingStep';

const log = (message: string) =>
  info({ file: 'firmware-local-vyka-update', functionName: 'getCurrentVersion', message });

/**
 * Returns a function to call with each firmware version that was read. Once the version of a new gateway is recent
 * enough for claiming it, the function continues with adding the gateway.
 */
export const useOnboardingHandOver = ({
  route,
  navigation,
}: FirmwaresStackProps<FirmwaresStackScreen.FIRMWARE_LOCAL_VYKA_UPDATE>) => {
  const {
    onboardingFlow,
    keycode,
    siteId,
    isNewInstallation = false,
    impersonificationUser,
    step,
    totalStep,
  } = route.params;
  const giveUpInstallation = useGiveUpInstallation();
  const { open, close } = useBottomSheet();
  const { setLoader } = useLoader();
  const openSupportTab = useSupportTab();

  const goOn = () => {
    // The sheet closes in either case. Without a keycode or a site the user then stays on the
    // current screen.
    close();
    if (!keycode || siteId === undefined) return;
    // The step counter moves along with the screen: step 3 becomes 4, and an undefined step stays
    // undefined.
    navigation.navigate(MainStackScreen.VYKA_STACK, {
      screen: VykaStackScreen.ONBOARDING_FIRST_STEP,
      params: {
        keycode,
        needToResetToDefault: true,
        siteId,
        isNewInstallation,
        impersonificationUser,
        step: nextStep(step),
        totalStep,
      },
    });
  };

  const giveUp = async () => {
    setLoader(true);
    // Only an installation marked as new is given up, and the default is false, so an existing one
    // is kept. Awaiting it keeps the loader up until that has finished.
    if (isNewInstallation && siteId !== undefined) await giveUpInstallation(siteId);
    close();
    setLoader(false);
    openSupportTab();
  };

  // Can be called repeatedly: a version that is too old leaves nothing behind, so a later reading
  // after an update can still open the sheet.
  return (version: string) => {
    if (!onboardingFlow) return;
    log('onboarding in progress check FW version!');
    // A negative result means older than the minimum. An equal version gives 0 and goes on.
    if (compareVersions(version, MIN_FW_VER_FOR_AUTO_UNCLAIMED) < 0) {
      return log(`Version FW read from device  ${version} is <  ${MIN_FW_VER_FOR_AUTO_UNCLAIMED}!`);
    }
    log(`Version FW read from device  ${version} is >=  ${MIN_FW_VER_FOR_AUTO_UNCLAIMED}! Go on with onboarding flow`);
    open({
      id: BOTTOM_SHEET_ID.FW_IS_UPDATED_GO_TO_ONBOARDING,
      locked: true,
      content: (
        <GenericInfoDrawer
          title={i18n.t('GLOBAL.INFO')}
          description={i18n.t('VYKA_NEED_LOCAL_FW_UPGRADE_TO_PROCEED.FW_UPGRADE_COMPLETED')}
          buttonText={i18n.t('GLOBAL.CONTINUE')}
          onCloseAction={goOn}
          buttonLinkText={i18n.t('GLOBAL.CONTACT_ASSISTANCE')}
          onPressButtonLink={giveUp}
        />
      ),
    });
  };
};

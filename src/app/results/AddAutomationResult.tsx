import { useEffect } from 'react';
import { isKDO24230 } from '../../domain/devices/deviceKinds';
import { AutomationFeaturesEnum } from '../../domain/enumerations/automations';
import { GatewayModelID } from '../../domain/enumerations/devices';
import { installationsActions } from '../../domain/installations';
import { useInstallation } from '../../domain/installations/useInstallation';
import { useGetAvailableAutomationFeatures } from '../../features/automations/details/useGetAvailableAutomationFeatures';
import { useTranslation } from '../../i18n/i18n';
import { technicianQiroKeyAsync } from '../../local/qiroKey';
import type { ThunkError } from '../../operations/returnError';
import { error } from '../../platform/logger';
import { useLoader } from '../../ui';
import { routesToAutomation, useRebuiltStack } from '../navigation/mainStackRoutes';
import type { ResultsStackProps } from '../navigation/routeParams';
import { BottomTabStackScreen, MainStackScreen, type ResultsStackScreen } from '../navigation/routes';
import { useThunkDispatch } from '../storeHooks';
import { useDrawerError } from '../toasts/useDrawerError';
import { SuccessPage } from './SuccessPage';

/** The result page for a new automation. It leads to the quick setup, if the automation has one. */
export const AddAutomationResult = ({
  route,
  navigation,
}: ResultsStackProps<ResultsStackScreen.ADD_AUTOMATION_RESULT>) => {
  const { t } = useTranslation();
  const dispatch = useThunkDispatch();
  const { setLoader } = useLoader();
  const rebuildStack = useRebuiltStack();
  const { isNewInstallation, ...automation } = route.params;
  const { deviceId, impersonificationUser } = automation;

  const { selectedDevice, getDeviceModelId } = useInstallation(deviceId);
  const { hasFeature, loadingFeatures } = useGetAvailableAutomationFeatures(deviceId);
  const modelId = getDeviceModelId();
  const isVirtual = modelId === GatewayModelID.VIRTUAL_DEVICE;
  const hasQuickSetup = hasFeature(AutomationFeaturesEnum.QUICK_SETUP);
  const isSetupOffered = hasQuickSetup || (hasFeature(AutomationFeaturesEnum.BOARDUSERS) && !isKDO24230(modelId));

  useEffect(() => {
    if (!loadingFeatures) return;
    setLoader(true);
    // Needed when a logout unmounts the page
    return () => setLoader(false);
  }, [loadingFeatures, setLoader]);

  const { setError, showDrawerWithCallbacks, closeDrawer } = useDrawerError({
    buttonOne: {
      name: t('DELETE_INSTALLATION_AND_DEVICE_RESULT.CONFIRMED.BUTTON_INSTALLATION'),
      callback: async () => {
        await closeDrawer();
        navigation.replace(MainStackScreen.BOTTOM_TAB_STACK, { screen: BottomTabStackScreen.INSTALLATIONS });
      },
    },
  });

  const goToAutomation = () => rebuildStack(routesToAutomation({ siteId: selectedDevice?.SiteId, ...automation }));

  const openQuickSetup = async () => {
    setLoader(true);
    try {
      // The quick setup edits the settings in the store.
      await dispatch(technicianQiroKeyAsync.fetchAutomationSettings({ automationId: deviceId })).unwrap();
      navigation.replace(MainStackScreen.QUICK_SETUP, {
        automationId: deviceId,
        isNewInstallation,
        impersonificationUser,
      });
    } catch (failure) {
      error({ file: 'add-automation-result', functionName: 'onPressButton' }, failure);
      setError(failure as ThunkError);
      showDrawerWithCallbacks();
    } finally {
      setLoader(false);
    }
  };

  const goOn = () => {
    if (isVirtual || !isSetupOffered) goToAutomation();
    else if (hasQuickSetup) openQuickSetup();
    else navigation.replace(MainStackScreen.CHOOSE_TRANSMITTER, { isNewInstallation, ...automation });
  };

  const skip = () => {
    dispatch(installationsActions.resetAddAccessory());
    goToAutomation();
  };

  return (
    <SuccessPage
      title={t('CONFIGURATION_DEVICE.CONFIGURATION_RESULT.SUCCESS_ADD_AUTOMATION')}
      subtitle={t('CONFIGURATION_DEVICE.CONFIGURATION_RESULT.SUCCESS_ADD_AUTOMATION_DESCRIPTION')}
      textButton={t(
        isSetupOffered
          ? 'CONFIGURATION_DEVICE.CONFIRM_CONFIGURATION.CONFIRMED_BUTTON'
          : 'CONFIGURATION_DEVICE.ADD_AUTOMATION.GO_TO_AUTOMATION',
      )}
      onPress={goOn}
      iconRightBtn={isVirtual ? 'forward' : undefined}
      textLink={t('GLOBAL.SKIP')}
      onPressLink={skip}
      hasBottomLink={hasQuickSetup}
    />
  );
};

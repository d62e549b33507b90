/*
 * Drives the screen that adds an automation: which step is shown, whether the form is complete,
 * and what adding, going back and aborting do. The form itself is in the store, where the
 * catalogue hooks fill in choices and the input fields write their values. Adding first saves the
 * automation, then initialises it through its parent, and then replaces the screen with the
 * result. After a failure the user stays on the form and can press again, which reuses the
 * automation already saved.
 */
import { useEffect, useState } from 'react';
import { routesToInstallation, useRebuiltStack } from '../../../app/navigation/mainStackRoutes';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import { MainStackScreen, ResultsStackScreen } from '../../../app/navigation/routes';
import { useWayBack } from '../../../app/navigation/useBackInterceptor';
import { useAppProvider } from '../../../app/providers/AppProvider';
import { useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { getAutomationType } from '../../../domain/automations/automationModels';
import { checkIfDeviceIsGateway, checkIfDeviceIsSubGateway } from '../../../domain/devices/deviceKinds';
import { GatewayModelID } from '../../../domain/enumerations/devices';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import { i18n, useTranslation } from '../../../i18n/i18n';
import { error } from '../../../platform/logger';
import { useLoader } from '../../../ui';
import { useDoInitGateway } from '../../automations/information/useDoInitGateway';
import { useAddTarget } from '../addDevice/useAddTarget';
import { isProductChosen, isVirtualAutomationComplete, terminalsOf } from './newAutomation';
import { useDeviceInfo } from './useDeviceInfo';
import { useAutomaticChoices, useManualConfigurationData } from './useManualConfigurationData';
import { useSaveAutomation } from './useSaveAutomation';

export const useManualConfiguration = ({ route, navigation }: MainStackProps<MainStackScreen.MANUAL_CONFIGURATION>) => {
  const { deviceId: parentId, isLocalInstallation, isNewInstallation, impersonificationUser } = route.params;
  const { isVirtualDevice, autodetected } = route.params;
  const { t } = useTranslation();
  const { dispatch, getState } = useAppStore();
  const { isLocalConnection, disconnect } = useAppProvider();
  const { setLoader } = useLoader();
  const { openErrorToast } = useHelperToast();
  const rebuildStack = useRebuiltStack();
  const { doInitAutomationGateway, doInitAutomationSubGateway, doInitVirtualAutomation } = useDoInitGateway();
  // `parentId` can be the id of a gateway or of a local installation, and the same number may
  // occur as both. The flag decides which of them is looked up.
  const target = { deviceId: parentId, isInstallation: isLocalInstallation };
  const { installation, device: parent, deviceModels } = useAddTarget(target);
  const { deviceInfo } = useDeviceInfo();
  // A product is chosen first and named afterwards. A virtual automation has a single step and
  // leaves this value alone.
  const [gateType, setGateType] = useState<'ChooseProduct' | 'Registry'>('ChooseProduct');
  const [showAdvanced, setShowAdvanced] = useState(false);
  const siteId = installation?.id;
  const { saveAutomation, isSaved } = useSaveAutomation({ parentId, siteId, isVirtual: isVirtualDevice });

  const lists = useManualConfigurationData(autodetected);
  useAutomaticChoices(lists);
  // The form lives in the store and would outlast the screen, so it is reset on unmount; otherwise
  // the next automation would start with the old entries.
  useEffect(() => () => void dispatch(installationsActions.resetAutomationData()), [dispatch]);

  // Once a product is chosen, the title is the name of its automation type. `exists` is asked
  // first so that a type without a translation gives no title instead of a raw key.
  const containerTitle = () => {
    if (isVirtualDevice) return deviceModels?.[GatewayModelID.VIRTUAL_DEVICE]?.description;
    if (gateType === 'ChooseProduct') return t('CONFIGURATION_DEVICE.ADD_AUTOMATION.TITLE');
    const key = deviceInfo.automationClass ? `DEVICES.${getAutomationType(deviceInfo.automationClass)}` : '';
    return i18n.exists(key) ? t(key) : undefined;
  };

  // A product must be chosen in both steps, but the name and description count only in the second.
  // The first step thus lets the user continue before any text is entered. Below a local
  // installation the description may stay empty.
  const isComplete = () => {
    if (isVirtualDevice) return isVirtualAutomationComplete(deviceInfo);
    const isNamed = !!deviceInfo.automationName && !!(deviceInfo.automationDescription || installation?.isLocal);
    return isProductChosen(deviceInfo) && (gateType === 'ChooseProduct' || isNamed);
  };

  /** Skips an automation directly below a local installation, which the cloud cannot initialise. */
  const initialise = async (automationId: number) => {
    // A sub-gateway is reached through its own parent, so that call takes three ids: the gateway,
    // the sub-gateway and the new automation.
    if (isVirtualDevice) await doInitVirtualAutomation(automationId, terminalsOf(deviceInfo));
    else if (checkIfDeviceIsGateway(parent?.categoryId)) await doInitAutomationGateway(parentId, automationId);
    else if (parent?.parentId && checkIfDeviceIsSubGateway(parent.categoryId))
      await doInitAutomationSubGateway(parent.parentId, parentId, automationId);
  };

  const onAddProductPress = async () => {
    // The first press on a catalogue product only moves on to the texts; nothing is saved and no
    // loader appears.
    if (!isVirtualDevice && gateType === 'ChooseProduct') return setGateType('Registry');

    setLoader(true);
    try {
      // Initialising needs the id, so saving comes first. If initialising fails, `saveAutomation`
      // remembers the id, and another press updates the texts if needed and initialises again
      // without creating a second automation.
      const automationId = await saveAutomation();
      await initialise(automationId);
      // `replace` takes the form off the stack, so going back from the result does not return to
      // it.
      navigation.replace(MainStackScreen.RESULTS_STACK, {
        screen: ResultsStackScreen.ADD_AUTOMATION_RESULT,
        params: { isNewInstallation, deviceId: automationId, impersonificationUser },
      });
    } catch (failure) {
      // Anything can be thrown, so both fields are treated as optional. A code that is not numeric
      // becomes NaN and, like 0, is passed to the toast as undefined.
      const { message, code } = failure as { message?: string; code?: unknown };
      error({ file: 'manual-configuration.hook', functionName: 'onAddProductPress' }, { message, code });
      // The text of error code 0 says that there is no error.
      openErrorToast(Number(code) || undefined);
    } finally {
      setLoader(false);
    }
  };

  // After creating an installation or gateway, going back would return to the steps that created it.
  const leave = () => {
    // Read from the store when the user leaves, not during render, so that the ids are current at
    // that moment.
    const { getCreatedGatewayId, getCreatedSubgatewayId } = installationsSelectors;
    const followsCreation = isNewInstallation || getCreatedGatewayId(getState()) || getCreatedSubgatewayId(getState());
    if (followsCreation) rebuildStack(routesToInstallation({ siteId, impersonificationUser }));
    else navigation.goBack();
  };

  // Once the automation is created, its product cannot be changed.
  const onPressBack = () => (gateType === 'Registry' && !isSaved() ? setGateType('ChooseProduct') : leave());
  // Receives the same function as the header's back button, so both go from the texts to the
  // product before they leave the screen.
  useWayBack(onPressBack);

  const tryToDisconnect = async () => {
    if (isLocalConnection) await disconnect();
  };

  // Unlike going back, aborting leaves from either step. A local connection is closed first, and
  // the loader covers the wait.
  const onPressAbort = async () => {
    setLoader(true);
    await tryToDisconnect();
    setLoader(false);
    leave();
  };

  return {
    gateType,
    seriesData: lists.series,
    modelsData: lists.models,
    boardsData: lists.boards,
    showAdvanced,
    setShowAdvanced,
    containerTitle: containerTitle(),
    buttonDisabled: !isComplete(),
    onAddProductPress,
    onPressAbort,
    onPressBack,
  };
};

/*
 * Sorts a scanned or typed gateway code by the registry's answer, then claims the gateway, hands
 * over to the onboarding stack, or opens a drawer that explains the obstacle. The registry check
 * comes first; its result, together with the keycode remembered from an earlier claim, selects the
 * path. Both paths that claim go through `claimAndRead`, which claims, refreshes the installations
 * and reads the gateway before any navigation. Failed requests are unwrapped into exceptions, so
 * the caller has to catch them and show them.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useRebuiltStack } from '../../../app/navigation/mainStackRoutes';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useAppStore } from '../../../app/storeHooks';
import { MIN_FW_VER_FOR_AUTO_UNCLAIMED } from '../../../domain/enumerations/accessControl';
import { DeviceEnum, GatewayModelID } from '../../../domain/enumerations/devices';
import { FirmwareGateway } from '../../../domain/enumerations/firmware';
import { canBeAutoUnclaimed, doDirectInit } from '../../../domain/gateways/gatewayModels';
import { type GatewayCode, keycodeOf } from '../../../domain/gateways/qrLabel';
import { installationsSelectors } from '../../../domain/installations';
import type { RegistryCheckResult } from '../../../domain/records/devices';
import { installationsAsync } from '../../../operations/installations';
import { debug, error } from '../../../platform/logger';
import { getDownloadFileData } from '../../firmware/firmwares.selectors';
import { findFilesOnPhone } from '../../firmware/firmwares.utils';
import { useSelectedInstallation } from '../../installations/useSelectedInstallation';
import { getWifiInfo } from '../connection/wifiInfo';
import { firmwareGate } from './firmwareGate';
import { SCAN_LOG_FILE, type ScanPurpose } from './scan.types';
import { useKeycodeDrawers } from './useKeycodeDrawers';

const LOG = { file: SCAN_LOG_FILE, functionName: 'onCreateGateway' };
const log = (message: string) => debug({ ...LOG, message });

/** Claims a scanned gateway and opens the first screen of its connection. The returned function throws on failure. */
export const useCreateGateway = (purpose: ScanPurpose, readAgain: () => void) => {
  const { isNewInstallation, impersonificationUser } = purpose;
  const handedOn = { isNewInstallation, impersonificationUser };
  const { navigate } = useNavigation<MainStackNavigation>();
  const rebuildStack = useRebuiltStack();
  const { dispatch, getState } = useAppStore();
  const { fetchInstallations } = useSelectedInstallation();
  const drawers = useKeycodeDrawers(purpose, readAgain);

  // Set once a claim has succeeded and kept across renders. On a retry the registry already
  // reports the gateway as the user's own, and this keycode tells that case from a gateway added
  // elsewhere.
  const claimedKeycode = useRef<string>(undefined);

  // Refreshes first, because the store may not list a gateway that was claimed a moment ago.
  // Keycode and site must both match, so a gateway that sits in another installation gives
  // undefined.
  const findInInstallation = async (keycode: string, siteId: number) => {
    await fetchInstallations();
    const devices = installationsSelectors.getAllUserDevices(getState());
    return devices.find((device) => device.keyCode === keycode && device.siteId === siteId)?.id;
  };

  const claim = async (scannedQr: GatewayCode, siteId: number) => {
    const { gatewayId } = await dispatch(installationsAsync.createGateway({ scannedQr, siteId })).unwrap();
    log(`Created gateway with id ${gatewayId}`);
    // Remembered before the refresh below: if that refresh rejects, the claim has still happened
    // and the next try must not repeat it.
    claimedKeycode.current = keycodeOf(scannedQr);
    // Comes first, so that the installation lists the claimed gateway even if another request fails.
    await fetchInstallations();
    return gatewayId;
  };

  const claimAndRead = async (code: GatewayCode, siteId: number, claimedId?: number) => {
    // An id from `findInInstallation` means that the claim is done, so a retry repeats only the
    // reads.
    const gatewayId = claimedId ?? (await claim(code, siteId));
    const gatewayInfo = await dispatch(installationsAsync.getGatewayInfo(gatewayId)).unwrap();
    if (gatewayInfo.modelId)
      await dispatch(installationsAsync.fetchAllDeviceModelsConfigurationSingleId(gatewayInfo.modelId)).unwrap();
    return gatewayInfo;
  };

  // Nothing is claimed on this path before the screen opens. The reset flag is false for a free
  // panel or one of this setup, and true for a panel that has another owner.
  const openSmsOnboarding = (keycode: string, siteId: number, needToResetToDefault: boolean) =>
    navigate(MainStackScreen.VYKA_STACK, {
      screen: VykaStackScreen.ONBOARDING_FIRST_STEP,
      params: { ...handedOn, keycode, needToResetToDefault, siteId },
    });

  const addFreePanel = async (
    code: GatewayCode,
    siteId: number,
    { online }: RegistryCheckResult,
    claimedId?: number,
  ) => {
    const keycode = keycodeOf(code);
    log('kc is a VYKAC and it is free add gateway to site and get info!');
    log(online ? 'kc is already online! Skip onboarding!!' : 'kc is not online! Go to onboarding!');
    // An offline panel leaves here, before the claim and before its data is read.
    if (!online) return openSmsOnboarding(keycode, siteId, false);
    const gatewayInfo = await claimAndRead(code, siteId, claimedId);
    navigate(MainStackScreen.GATEWAY_4G_CONNECTION, { ...handedOn, keycode, gatewayInfo, siteId });
  };

  const takeOverPanel = async (keycode: string, siteId: number, { modelId, fwVersion }: RegistryCheckResult) => {
    log('kc is a VYKAC already owned by someone else!');
    // The firmware files compared below are those for VYKAC, so other models skip the comparison.
    if (modelId !== GatewayModelID.VYKAC) return openSmsOnboarding(keycode, siteId, true);

    log(`check kc fw version ${fwVersion}!`);
    const newest = getDownloadFileData(getState(), { device: FirmwareGateway.VYKAC });
    const files = await findFilesOnPhone(newest);
    // The gate judges only the first file, while the upgrade drawer receives the whole list.
    const { registryFWVerNeedUpgrade, fwVerDownloadedIsAvailable } = firmwareGate(fwVersion, files);
    // A missing version also counts as needing no upgrade, so such a panel goes to the onboarding
    // and not to a drawer.
    if (!registryFWVerNeedUpgrade) return openSmsOnboarding(keycode, siteId, true);

    const need = `kc ${keycode} needs a FW upgrade from ${fwVersion} to at least ${MIN_FW_VER_FOR_AUTO_UNCLAIMED}`;
    if (fwVerDownloadedIsAvailable) {
      log(`${need}!`);
      drawers.openNeedsUpgrade(keycode, files);
    } else {
      error({ ...LOG, message: `${need} but no firmwares are available locally!` });
      drawers.openFirmwareIsMissing(keycode);
    }
  };

  const addGateway = async (code: GatewayCode, siteId: number, claimedId?: number) => {
    const gatewayInfo = await claimAndRead(code, siteId, claimedId);
    const params = { ...handedOn, gatewayId: gatewayInfo.id, gatewayInfo, type: DeviceEnum.GATEWAY };
    if (doDirectInit(gatewayInfo.modelId))
      return rebuildStack([{ name: MainStackScreen.GATEWAY_WIFI_CONNECTION, params }]);

    // A label without an access point is treated like a typed code.
    const label = typeof code === 'object' && code.ws ? code : undefined;
    navigate(MainStackScreen.GATEWAY_RESET_INFO, { ...params, wifi: getWifiInfo(gatewayInfo, label) });
  };

  return async (code: GatewayCode, siteId: number) => {
    const keycode = keycodeOf(code);
    const userId = impersonificationUser?.id;
    const registry = await dispatch(installationsAsync.getRegistryCheck({ keycode, userId })).unwrap();
    // The user has come back to the scanner, or a step after the claim has failed: the setup continues with the gateway.
    const isOfThisSetup = claimedKeycode.current === keycode || (isNewInstallation && registry.belongsToMe);
    // The lookup costs a refresh of the installations, so it runs only if the gateway may stem
    // from this setup.
    const claimedId = isOfThisSetup ? await findInInstallation(keycode, siteId) : undefined;
    // Example: the claim succeeded but `getGatewayInfo` failed. On the retry `belongsToMe` is true
    // and the lookup finds id 42, so the drawer is skipped and `claimAndRead` continues with 42.
    // Without an id the gateway is not in this installation, and the drawer opens.
    if (registry.belongsToMe && !claimedId) return drawers.openBelongsToMe(keycode);
    if (!canBeAutoUnclaimed(registry.modelId)) return addGateway(code, siteId, claimedId);

    log('kc can be auto unclaimed!');
    // A gateway already claimed in this setup can have an owner too, namely the user, so a known
    // id leads to the free path.
    return registry.hasOwner && !claimedId
      ? takeOverPanel(keycode, siteId, registry)
      : addFreePanel(code, siteId, registry, claimedId);
  };
};

/*
 * Runs two polls that take turns through `gatewayInfo`: while it is unset, the registry is asked
 * about the keycode; once it is set, only the status is fetched. In between, the gateway is either
 * claimed by `addGatewayToSite` or, if it already belongs to the user, found among the user's
 * devices. Both ways end in `fetchInformation`, which sets `gatewayInfo`. Failures are logged and
 * not thrown, so the polling goes on.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { MainStackParams } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { useAppStore } from '../../../app/storeHooks';
import { POLLING } from '../../../domain/enumerations/polling';
import { installationsSelectors } from '../../../domain/installations';
import type { DeviceStatus } from '../../../domain/records/devices';
import { installationsAsync } from '../../../operations/installations';
import { debug, error } from '../../../platform/logger';
import { usePollingFromStart } from '../../../ui';
import { useSelectedInstallation } from '../../installations/useSelectedInstallation';

const file = 'gateway-4g-connection';
const log = (functionName: string, message: string) => debug({ file, functionName, message });
export const logStep = (message: string) => log('Gateway4gConnection', message);

/** The cloud's last answers. Undefined means not known yet, not false. */
type Facts = { online?: boolean; hasOwner?: boolean; belongsToMe?: boolean; status?: DeviceStatus };

/** Polls the registry until a gateway is free and online, claims it, and then polls its status. */
export const useMobileGateway = ({
  keycode,
  siteId,
  gatewayInfo: claimedBefore,
  impersonificationUser,
}: MainStackParams[MainStackScreen.GATEWAY_4G_CONNECTION]) => {
  const { dispatch, getState } = useAppStore();
  const { fetchInstallations } = useSelectedInstallation();
  // Acts as the switch between the two polls. A gateway passed in by the route skips the registry
  // and the claim.
  const [gatewayInfo, setGatewayInfo] = useState(claimedBefore);
  const [facts, setFacts] = useState<Facts>({});
  // Counts answers for the log only; a ref avoids a render for each.
  const answers = useRef({ registry: 0, status: 0 });
  // A ref and not state, because it must block a second claim at once, before any render. It stays
  // true after a successful claim.
  const isClaimSent = useRef(false);

  const fetchInformation = async (gatewayId: number) => {
    logStep('Retrieve gateway info!');
    try {
      const info = await dispatch(installationsAsync.getGatewayInfo(gatewayId)).unwrap();
      log('addGatewayToSite', `Retrieved gatewayInfo for ${gatewayId}`);
      // Set before the fetches below, so the status poll can take over even if one of them fails.
      setGatewayInfo(info);
      await fetchInstallations();
      if (info.modelId)
        await dispatch(installationsAsync.fetchAllDeviceModelsConfigurationSingleId(info.modelId)).unwrap();
    } catch (failure) {
      error({ file, functionName: 'addGatewayToSite', message: 'Retrieved gatewayInfo error' }, failure);
    }
  };

  /** Continues with a gateway that was claimed on an earlier visit to this screen, which ended before it was online. */
  const goOnWithClaimed = async () => {
    await fetchInstallations();
    // Read from the store after the fetch; a value selected during render would still be the old
    // list.
    const devices = installationsSelectors.getAllUserDevices(getState());
    // The site has to match too: the same gateway on another of the user's sites is not picked up
    // here.
    const claimed = devices.find((device) => device.keyCode === keycode && device.siteId === siteId);
    if (claimed) await fetchInformation(claimed.id);
  };

  const fetchRegistryCheck = async () => {
    if (gatewayInfo) return log('fetchRegistryCheck', 'Gateway is already claimed! skip!');
    try {
      const question = { keycode, userId: impersonificationUser?.id };
      const { online, hasOwner, belongsToMe } = await dispatch(installationsAsync.getRegistryCheck(question)).unwrap();
      const heard = `Gateway online: ${online} hasOwner: ${hasOwner}, belongsToMe: ${belongsToMe} `;
      log('fetchRegistryCheck', `Retry number: ${answers.current.registry++} - ${heard}`);
      // Merges into the held facts, so each poll replaces only what it has asked for.
      setFacts((held) => ({ ...held, online, hasOwner, belongsToMe }));
      if (belongsToMe) await goOnWithClaimed();
    } catch (failure) {
      error({ file, functionName: 'fetchRegistryCheck error catched' }, failure);
    }
  };

  const fetchGetStatus = async () => {
    if (!gatewayInfo) return log('fetchGetStatus', 'Gateway is not claimed yet! skip!');
    try {
      const states = await dispatch(installationsAsync.fetchAllStatesForAllInstallations([gatewayInfo.id])).unwrap();
      // The list may be empty, in which case the gateway counts as offline.
      const status: DeviceStatus | undefined = states[0];
      const heard = `Gateway online: ${status?.online}, limbo: ${status?.limbo}`;
      log('fetchGetStatus', `Retry number: ${answers.current.status++} - ${heard}`);
      // The gateway is claimed by now, so `hasOwner` is set to false: callers read it as an
      // obstacle and hide the status while it is true. Online with limbo gives `online: false`.
      setFacts((held) => ({ ...held, hasOwner: false, online: !!status?.online && !status.limbo, status }));
    } catch (failure) {
      error({ file, functionName: 'fetchGetStatus error catched' }, failure);
    }
  };

  usePollingFromStart(fetchRegistryCheck, POLLING.REGISTRY_CHECK_UPDATE_INTERVAL);
  usePollingFromStart(fetchGetStatus, POLLING.ALL_DEVICES_STATUS_UPDATE_INTERVAL);

  const addGatewayToSite = useEffectEvent(async () => {
    // The effect can run again if `canClaim` drops and returns while the request is under way;
    // this keeps it to one claim.
    if (isClaimSent.current) return;
    isClaimSent.current = true;
    logStep('add gateway to the site!');
    try {
      const { gatewayId } = await dispatch(installationsAsync.createGateway({ scannedQr: keycode, siteId })).unwrap();
      log('addGatewayToSite', `Created gateway with id ${gatewayId}`);
      fetchInformation(gatewayId);
    } catch (failure) {
      error({ file, functionName: 'addGatewayToSite', message: 'Created gateways error' }, failure);
      // Allows another claim the next time `canClaim` turns true.
      isClaimSent.current = false;
    }
  });

  // `hasOwner` is compared with false because undefined means that the registry has not answered.
  // Empty facts give false; no owner, not mine and online gives true. Setting `gatewayInfo` ends
  // it.
  const canClaim = !gatewayInfo && facts.hasOwner === false && !facts.belongsToMe && !!facts.online;
  useEffect(() => {
    if (canClaim) addGatewayToSite();
  }, [canClaim]);

  return { ...facts, gatewayInfo };
};

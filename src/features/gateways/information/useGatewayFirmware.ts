/*
 * Works out which badge the two firmware rows show and what a press on them does. It draws on two
 * sources: the updates that the cloud offers, and the downloaded files in the store, compared with
 * the installed version. A press on the main row leads to the choice between a local and a remote
 * update if the model allows a local one, and otherwise straight to the remote update, as the
 * modem's row does. If data is missing, the press ends in a log entry and an error toast.
 */
import { FirmwaresStackScreen } from '../../../app/navigation/featureRoutes';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useAppSelector } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { gatewayIsLocallyUpdatable, gatewayIsRemotelyUpdatable } from '../../../domain/gateways/gatewayModels';
import { debug, error } from '../../../platform/logger';
import { COLORS } from '../../../ui';
import { isNewerRelease } from '../../firmware/compareVersions';
import { getDownloadFileData } from '../../firmware/firmwares.selectors';
import { modelIdToGwLocalStr } from '../../firmware/firmwares.utils';
import type { Availability } from './splitAvailability';
import type { InformedGateway } from './useInformedGateway';
import { useUpdateAvailability } from './useUpdateAvailability';

const file = 'gateway-information';

/**
 * The offered version comes first and the installed one is the fallback. An empty string is passed
 * over as well, so an offered '' with an installed '1.2' gives '1.2'.
 */
const versionOf = (availability?: Availability) => availability?.availableFWVersion || availability?.deviceFWVersion;

/** The badge and the press action of two rows: the gateway's firmware (`main`) and its modem's (`lte`). */
export const useGatewayFirmware = (gateway: InformedGateway) => {
  const { navigation, node, info, wifi, isUpdating } = gateway;
  const { genericErrorToast } = useHelperToast();
  const { main, lte } = useUpdateAvailability(gateway);
  const files = useAppSelector((state) => getDownloadFileData(state, { device: modelIdToGwLocalStr(info?.modelId) }));
  // Only the first file counts, so the order that the selector gives matters here.
  const hasLocalUpdate = isNewerRelease(files[0]?.fwRelease, info?.fwVersion);

  const tellMissingData = (functionName: string) => {
    error({ file, functionName, message: 'undefined data' });
    genericErrorToast();
  };

  const openUpdateChoice = () => {
    debug({ file, functionName: 'navigateToChooseUpdateTypePage' });
    // wifi is set only for a Wi-Fi gateway whose information has been loaded, so the choice cannot
    // open before that.
    if (!wifi || !node) return tellMissingData('navigateToChooseUpdateTypePage');
    navigation.navigate(MainStackScreen.FIRMWARE_STACK, {
      screen: FirmwaresStackScreen.FIRMWARE_CHOOSE_UPDATE_TYPE,
      params: {
        device: node,
        wifiInfo: wifi,
        fwVersion: versionOf(main),
        hasAvailableUpdate: { local: hasLocalUpdate, remote: !!main?.availableUpdate },
        component: main?.component,
      },
    });
  };

  const openRemoteUpdate = (availability?: Availability) => {
    debug({ file, functionName: 'navigateToChooseUpdateTypePage' });
    const fwVersion = versionOf(availability);
    // An answer with neither an offered nor an installed version counts as missing data too.
    if (!availability || !fwVersion || !node) return tellMissingData('navigateToRemoteUpdatePage');
    const { availableUpdate = false, component } = availability;
    navigation.navigate(MainStackScreen.FIRMWARE_STACK, {
      screen: FirmwaresStackScreen.FIRMWARE_REMOTE_GATEWAY_UPDATE,
      params: { deviceId: node.Id, fwVersion, hasAvailableUpdate: availableUpdate, component },
    });
  };

  // Badge and action are decided separately: a gateway that the cloud can update but has no update
  // for still opens its screen, just without a badge.
  const entry = (hasUpdate: boolean | undefined, open: () => void) => {
    // While an update runs both rows are yellow and have no action, so no second update can be
    // started from them.
    if (isUpdating) return { badgeColor: COLORS.YELLOW_NORMAL };
    return {
      badgeColor: hasUpdate ? COLORS.RED_DARK : undefined,
      // Every model that can be updated on site can also be updated by the cloud.
      open: gatewayIsRemotelyUpdatable(info?.modelId) ? open : undefined,
    };
  };

  return {
    main: entry(main?.availableUpdate || hasLocalUpdate, () =>
      gatewayIsLocallyUpdatable(info?.modelId) ? openUpdateChoice() : openRemoteUpdate(main),
    ),
    lte: entry(lte?.availableUpdate, () => openRemoteUpdate(lte)),
  };
};

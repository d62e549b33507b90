import type { TranslationKey } from '../../i18n/resources';
import { HYL_PREFIX, QIRO_GW_WIFI_PREFIX } from '../accessPoints';
import { GatewayModelID } from '../enumerations/devices';

const isOneOf =
  (...models: GatewayModelID[]) =>
  (modelId?: number) =>
    models.some((model) => model === modelId);

export const isGsmGateway = isOneOf(GatewayModelID.DWAX001, GatewayModelID.DWAX001S);
export const isPyxeGateway = isOneOf(GatewayModelID.PYXE001);
export const is4GGateway = isOneOf(GatewayModelID.GATEWAY_4G_RADIO, GatewayModelID.GATEWAY_4G_STANDALONE);
export const isHYLGateway = isOneOf(GatewayModelID.HYL, GatewayModelID.HYLDOVR7);
/** The access-control gateways */
export const isVYKACGateway = isOneOf(GatewayModelID.VYKAC, GatewayModelID.VYKAC_US);
/** Gateways that find their automations by themselves */
export const isGatewayWithAutodetect = isOneOf(GatewayModelID.QIROKEY_GATEWAY);

/** Gateways with a Wi-Fi access point of their own */
export const isWifiGateway = (modelId?: number) => isGatewayWithAutodetect(modelId) || isHYLGateway(modelId);

/** Gateways that reach the cloud by themselves; any other is first set up over its own access point. */
export const doDirectInit = (modelId?: number) =>
  isGsmGateway(modelId) || isPyxeGateway(modelId) || is4GGateway(modelId);

/** Gateways whose unclaimed keycode is claimed by the onboarding of access control */
export const canBeAutoUnclaimed = isVYKACGateway;

export const gatewayIsLocallyUpdatable = isOneOf(GatewayModelID.QIROKEY_GATEWAY);
export const gatewayIsRemotelyUpdatable = (modelId?: number) =>
  gatewayIsLocallyUpdatable(modelId) || is4GGateway(modelId);

/** How the name of the gateway's access point begins. */
export const getGatewayPrefixByModelId = (modelId?: number) =>
  isHYLGateway(modelId) ? HYL_PREFIX.HYL : QIRO_GW_WIFI_PREFIX.QIRO_GWWIFI;

/** The signal in percent: mobile modems report it from 0 to 31. */
export const getCorrectedSignalGateway = (signal: number, modelId?: number) =>
  isGsmGateway(modelId) || is4GGateway(modelId) ? Math.round((100 * signal) / 31) : signal;

type GatewayResetGuide = {
  icon: 'gateway-general-green-circle' | 'qiro-key-green-circle';
  description: TranslationKey;
  subDescription: TranslationKey;
};

const HYL_RESET_GUIDE: GatewayResetGuide = {
  icon: 'gateway-general-green-circle',
  description: 'GATEWAY_RESET_INFO.DESCRIPTION_ONE_HYL',
  subDescription: 'GATEWAY_RESET_INFO.DESCRIPTION_TWO_HYL',
};

/** How a gateway is brought back into access-point mode, by model. */
export const GatewayConfigurationData: Partial<Record<number, GatewayResetGuide>> = {
  [GatewayModelID.QIROKEY_GATEWAY]: {
    icon: 'qiro-key-green-circle',
    description: 'GATEWAY_RESET_INFO.DESCRIPTION_ONE_QIROKEY_GATEWAY',
    subDescription: 'GATEWAY_RESET_INFO.DESCRIPTION_TWO_QIROKEY_GATEWAY',
  },
  [GatewayModelID.HYL]: HYL_RESET_GUIDE,
  [GatewayModelID.HYLDOVR7]: HYL_RESET_GUIDE,
};

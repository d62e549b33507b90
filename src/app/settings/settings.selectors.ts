import { isGatewaySSID, isQiroKeySSID } from '../../domain/accessPoints';
import { AUTOMATIC_LANGUAGE } from '../../i18n/languages';
import { getCurrentLanguageCode } from '../../i18n/phoneLanguage';
import type { RootState } from '../store';
import { DrawerTypes } from './drawerTypes';

export const getCurrentState = ({ settings }: RootState) => settings;
export const getDrawer = ({ settings }: RootState) => settings.bottomDrawer;
export const getDrawerCustomAction = ({ settings }: RootState) => settings.bottomDrawerCustomAction;
export const getRememberLoginInfo = ({ settings }: RootState) => settings.rememberLoginInfo;
export const getAppLanguageCode = ({ settings }: RootState) => settings.appLanguageCode;
export const getError = ({ settings }: RootState) => settings.error;
export const getErrorDrawerInfo = ({ settings }: RootState) => settings.errorDrawer;
export const getTextErrorDrawer = ({ settings }: RootState) => settings.textErrorDrawer;
export const getCurrentWifiSsid = ({ settings }: RootState) => settings.currentWifiSsid;
export const getCurrentScreen = ({ settings }: RootState) => settings.currentScreen;
export const getGenericListItemsSelected = ({ settings }: RootState) => settings.genericListItemsSelected;

export const getRealAppLanguageCode = (state: RootState) => {
  const chosen = getAppLanguageCode(state);
  return chosen === AUTOMATIC_LANGUAGE ? getCurrentLanguageCode() : chosen;
};

/** The language code for requests to the cloud, which expects "en-EN" for English, not "en-US". */
export const getAppLanguageCodeFormattedBE = (state: RootState) => {
  const code = getRealAppLanguageCode(state);
  return `${code}-${code.toUpperCase()}`;
};

/** Whether the phone is connected to the access point of a QIRO KEY. Operations then go to the equipment. */
export const isLocalConnection = (state: RootState) => isQiroKeySSID(getCurrentWifiSsid(state));
export const isGatewayLocalConnection = (state: RootState) => isGatewaySSID(getCurrentWifiSsid(state));

export const isNetworkKnown = ({ settings }: RootState) => settings.isOffline !== undefined;

/** True without a network, and on the access point of any device. */
export const isOffline = (state: RootState) =>
  !!state.settings.isOffline || isLocalConnection(state) || isGatewayLocalConnection(state);

export const isDrawerVisible = (state: RootState) => getDrawer(state) !== DrawerTypes.NO_SHOW;
export const isBusConsumptionCalculationDontShow = ({ settings }: RootState) =>
  settings.busConsumptionCalculationDontShow ?? false;

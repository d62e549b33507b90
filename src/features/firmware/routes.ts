import type { FirmwaresStackScreen } from '../../app/navigation/featureRoutes';
import type { FeatureStackProps, OnBehalf } from '../../app/navigation/routeParams';
import type { FwUpdateComponent } from '../../domain/enumerations/firmware';
import type { DownloadFileData, FwRelease } from '../../domain/records/firmware';
import type { DeviceTreeNode } from '../../domain/records/installations';
import type { GatewayWifiInfo } from '../gateways/connection/wifiInfo';

type CategoryParams = { title: string; categoryName: string };
type FilesParams = { downloadFileDataList: DownloadFileData[] };

/** `wifiInfo` is the gateway's own access point. */
type GatewayParams = { device: DeviceTreeNode; wifiInfo: GatewayWifiInfo };

export type RemoteUpdateParams = {
  /** The version that the cloud offers, or the installed one when it offers none */
  fwVersion?: string;
  hasAvailableUpdate?: boolean;
  /** Undefined for a device that is updated as a whole */
  component?: FwUpdateComponent;
};

type VykaUpdateParams = OnBehalf & {
  keycode?: string;
  /** For the recovery of a gateway whose firmware does not start: the user picks the release. */
  recoveryMode?: boolean;
  /** The update is a step of adding a new gateway. */
  onboardingFlow?: boolean;
  isNewInstallation?: boolean;
  siteId?: number;
  step?: number;
  totalStep?: number;
};

export type FirmwaresStackParams = {
  [FirmwaresStackScreen.FIRMWARE_UPGRADE]: undefined;
  [FirmwaresStackScreen.FIRMWARE_AUTOMATIONS_CATEGORY_LIST]: CategoryParams;
  /** Without `boardNames` the list has all devices of the category. */
  [FirmwaresStackScreen.FIRMWARE_DEVICES_LIST]: CategoryParams & { boardNames?: string[] };
  [FirmwaresStackScreen.FIRMWARE_VERSIONS_LIST]: CategoryParams & { deviceName: string };
  [FirmwaresStackScreen.FIRMWARE_VERSION_DETAIL]: { fWRelease: FwRelease };
  [FirmwaresStackScreen.FIRMWARE_CHOOSE_UPDATE_TYPE]: GatewayParams &
    Omit<RemoteUpdateParams, 'hasAvailableUpdate'> & { hasAvailableUpdate: { local?: boolean; remote?: boolean } };
  [FirmwaresStackScreen.FIRMWARE_GATEWAY_RESET]: GatewayParams;
  [FirmwaresStackScreen.FIRMWARE_LOCAL_QIRO_KEY_AND_GW_UPDATE]: FilesParams & { hasAvailableUpdate?: boolean };
  [FirmwaresStackScreen.FIRMWARE_REMOTE_GATEWAY_UPDATE]: RemoteUpdateParams & { deviceId: number };
  [FirmwaresStackScreen.FIRMWARE_LOCAL_AUTOMATION_UPDATE]: FilesParams & { deviceId: number };
  [FirmwaresStackScreen.FIRMWARE_REMOTE_AUTOMATION_UPDATE]: FilesParams & { deviceId: number };
  [FirmwaresStackScreen.FIRMWARE_LOCAL]:
    | (Partial<FilesParams> & VykaUpdateParams & { title?: string; description?: string })
    | undefined;
  [FirmwaresStackScreen.FIRMWARE_LOCAL_VYKA_UPDATE]: FilesParams & VykaUpdateParams;
  [FirmwaresStackScreen.FIRMWARE_LOCAL_VYKA_RECOVERY]: { downloadFileData: DownloadFileData };
};

export type FirmwaresStackProps<Screen extends FirmwaresStackScreen> = FeatureStackProps<FirmwaresStackParams, Screen>;

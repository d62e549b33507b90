import type { OnBehalf } from '../../../app/navigation/routeParams';
import type { TransmitterTypeEnum } from '../../../domain/enumerations/boardUsers';
import type { DeviceEnum } from '../../../domain/enumerations/devices';

/** What kind of device is scanned, and where it is added. */
export type ScanPurpose = OnBehalf & {
  type?: DeviceEnum;
  /** The installation was created at the start of this flow. */
  isNewInstallation?: boolean;
  /** The family that a scanned transmitter must belong to */
  transmitterType?: TransmitterTypeEnum;
  /** The gateway of a sub-gateway, or the automation of a transmitter */
  deviceId?: number;
  /** The installation of a gateway */
  siteId?: number;
};

export const SCAN_LOG_FILE = 'use-create-gateway-or-transmitter';

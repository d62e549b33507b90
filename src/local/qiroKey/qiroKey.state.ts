import type { OperationState } from '../../domain/installations/installations.state';
import type { SettingForSync } from '../../domain/records/backups';
import type { AutomationSetting, SettingsCategory, SettingWriteResult } from '../../domain/records/devices';
import type { LocalDeviceInfo, LocalWifiInfo } from '../../domain/records/localLink';

/** A pocket device that the phone knows. */
export type LocalQiroKey = {
  ssid: string;
  /** Of its access point */
  password: string;
  wifiInfo: LocalWifiInfo;
  deviceInfo: LocalDeviceInfo;
};

export type SettingsWriteOutcome = {
  success: boolean;
  data: { Settings?: SettingWriteResult[] };
  errorMessage?: string;
  errorCode?: number;
};

export type TechnicianQiroKeyState = {
  /** By SSID, in the order in which the phone met them */
  localQiroKeys: Record<string, LocalQiroKey>;
  createAutomation: OperationState;
  updateAutomationSettings: { loader: boolean; response: SettingsWriteOutcome | null };
  automationParams: OperationState & {
    /** Whose settings could not be read or written, while `error` tells why */
    failedAutomationId?: number;
    // Where the quick setup stands
    currentStepId: number;
    currentStepIndex: number;
    /** The setting whose value is being chosen from a list */
    drawer?: AutomationSetting | null;
    /** The settings of each automation as last read, with the edits that were not written yet */
    data: Record<number, SettingsCategory[]>;
    /** What the next upload of a local installation sends for each device: the only copy of it */
    settingsDataForSync: Record<number, SettingForSync[]>;
  };
};

export const initialState: TechnicianQiroKeyState = {
  localQiroKeys: {},
  createAutomation: { loader: false },
  updateAutomationSettings: { loader: false, response: null },
  automationParams: { loader: false, currentStepId: 0, currentStepIndex: 0, data: {}, settingsDataForSync: {} },
};

/** A value that is not known is null. */
export const hasValue = <Setting extends Pick<AutomationSetting, 'value'>>(
  setting: Setting,
): setting is Setting & { value: number } => setting.value !== null && setting.value !== undefined;

/** The setting as it was last read: without an edit that was never written. */
export const undoEdit = (setting: AutomationSetting): AutomationSetting => {
  const { edited, previousValue, ...read } = setting;
  return edited && previousValue != null ? { ...read, value: previousValue, edited: false } : setting;
};

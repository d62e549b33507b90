import type { OperationState } from '../../domain/installations/installations.state';
import type { SettingForSync } from '../../domain/records/backups';
import type { AutomationSetting, SettingsCategory, SettingWriteResult } from '../../domain/records/devices';
import type { LocalDeviceInfo, LocalWifiInfo } from '../../domain/records/localLink';

/** A QIRO KEY that the phone has joined before. */
export type LocalQiroKey = {
  ssid: string;
  /** The password of the KEY's access point */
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
  /** By SSID, in the order in which the phone first joined the KEYs */
  localQiroKeys: Record<string, LocalQiroKey>;
  createAutomation: OperationState;
  updateAutomationSettings: { loader: boolean; response: SettingsWriteOutcome | null };
  automationParams: OperationState & {
    // The current step of the quick setup
    currentStepId: number;
    currentStepIndex: number;
    /** The setting whose list of values is open */
    drawer?: AutomationSetting | null;
    /** Each automation's settings as last read, with edits that are not written yet */
    data: Record<number, SettingsCategory[]>;
    /** Each device's settings for the next upload of its local installation. There is no other copy of them. */
    settingsDataForSync: Record<number, SettingForSync[]>;
  };
};

export const initialState: TechnicianQiroKeyState = {
  localQiroKeys: {},
  createAutomation: { loader: false },
  updateAutomationSettings: { loader: false, response: null },
  automationParams: { loader: false, currentStepId: 0, currentStepIndex: 0, data: {}, settingsDataForSync: {} },
};

/** False for a setting whose value is unknown. */
export const hasValue = <Setting extends Pick<AutomationSetting, 'value'>>(
  setting: Setting,
): setting is Setting & { value: number } => setting.value !== null && setting.value !== undefined;

/** The setting with its last read value, without an edit that was never written. */
export const undoEdit = (setting: AutomationSetting): AutomationSetting => {
  const { edited, previousValue, ...read } = setting;
  return edited && previousValue != null ? { ...read, value: previousValue, edited: false } : setting;
};

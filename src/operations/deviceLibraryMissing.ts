import type { transformerGetAutomationParamsSettings } from '../api/devices/automations.transformers';
import type { BoardUserEntry } from '../domain/records/boardUsers';
import type { DeviceStatus } from '../domain/records/devices';
import { refuse } from './operation';

/** Stands where an operation will call the device libraries. */
export const deviceLibraryMissing = () => refuse({ message: 'DEVICE LIBRARY MISSING' });

// What goes on after these calls depends on their answers, so it stands already.

type ImportBuList = (
  boardUsers: BoardUserEntry[],
  boardClass: number | undefined,
  boardId: number | undefined,
  connectedAutomations?: { Class: number; BoardId: number; BvqAddress: number }[],
  isRestore?: boolean,
  onProgress?: (progress: number) => void,
) => Promise<{ success: boolean; errorMessage?: string; errorCode?: number }>;

export const importBuList: ImportBuList = async () => deviceLibraryMissing();

/** Whether the board took every setting. */
type WriteSettings = (settings: { id: number; value: number }[]) => Promise<boolean>;

export const writeSettingsWithErrorManagement: WriteSettings = async () => deviceLibraryMissing();

type AutodetectAutomation = () => Promise<{
  success: boolean;
  data?: { BoardClass: number; BoardId: number };
  errorMessage?: string;
}>;

/** Which board answers behind the pocket device */
export const autodetectAutomation: AutodetectAutomation = async () => deviceLibraryMissing();

type SetAutomationData = (board: { automationClass: number; automationBoardId: number; bvqAddress: number }) => boolean;

/** Chooses the board that all further calls are for; false when the library does not know it. */
export const setAutomationData: SetAutomationData = () => deviceLibraryMissing();

export const abortAllRequests = (): void => deviceLibraryMissing();

/** By category; the identity of the board is one */
type GetAutomationState = (category: number) => Promise<{ Success: boolean; BoardClass?: number; BoardId?: number }>;

export const getAutomationState: GetAutomationState = async () => deviceLibraryMissing();

/** Empty when the board reports nothing */
export const getAutomationStatus: (deviceId: number) => Promise<DeviceStatus[]> = async () => deviceLibraryMissing();

/** The first answer holds the settings. */
type ReadSettings = () => Promise<Parameters<typeof transformerGetAutomationParamsSettings>[0][]>;

export const readSettings: ReadSettings = async () => deviceLibraryMissing();

/** All but the values, which need a board that answers */
export const readSettingsStructure: ReadSettings = async () => deviceLibraryMissing();

/** The last answer holds what became of each setting. */
type WriteEachSetting = (settings: { id: number; value: number }[]) => Promise<
  {
    Success: boolean;
    Data?: { Settings?: { Id: number; ResponseCode: number }[] };
    ErrorMessage?: string;
    ErrorCode?: number;
  }[]
>;

export const writeSettings: WriteEachSetting = async () => deviceLibraryMissing();

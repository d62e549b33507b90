import { importBuList, writeSettingsWithErrorManagement } from '../../devicelibs';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import type { LocalBackup, RegisterSetting } from '../../domain/records/backups';
import { holdAcceptedSettings } from '../../local/qiroKey/acceptedSettings';
import { BVQDefines } from '../../platform/boardServices';
import { error } from '../../platform/logger';
import { accepted, refuse, type StoreAccess } from '../operation';
import { hasLeftBoard, isConnectedOnSite, requireBoard } from '../roadTo';
import { fetchTransmitterInfo, getBoardusers } from './boardUserReading';
import { FILE, installationsOperation } from './installationsOperation';
import { requireWriteAccess } from './requirements';

// Templates and backups of local installations are written straight to the board.

const SETTING_REFUSED = { message: 'ERROR DURING WRITE SETTING', code: 400 };

/** Whether the board accepted every setting. Those that it accepted are stored in any case. */
const writeSettings = (deviceId: number, settings: RegisterSetting[], context: StoreAccess) =>
  writeSettingsWithErrorManagement(
    settings.map(({ regId, value }) => ({ id: regId, value: Number(value) })),
    (written, results) => holdAcceptedSettings(deviceId, written, results, context),
  );

export const writeLocalSettings = installationsOperation(
  'WRITE_LOCAL_SETTINGS',
  'writeLocalSettings',
  async ({ automationId, settings }: { automationId: number; settings?: RegisterSetting[] }, context) => {
    requireWriteAccess(context.getState());
    requireBoard(context.getState(), automationId);
    if (settings && !(await writeSettings(automationId, settings, context))) refuse(SETTING_REFUSED);
  },
);

export const writeLocalBackup = installationsOperation(
  'WRITE_LOCAL_BACKUP',
  'writeLocalBackup',
  async (backup: LocalBackup, context) => {
    const { dispatch, getState } = context;
    const { localdeviceId: deviceId, boardusersData = [], settingsData = [] } = backup;
    if (!deviceId) return;
    const state = getState();
    requireBoard(state, deviceId);
    const device = installationsSelectors.getDeviceById(state, deviceId);
    if (!device) error({ file: FILE, functionName: 'writeLocalBackup', message: 'currentDevice cannot be undefined' });

    const outcome = await importBuList(
      boardusersData,
      device?.automationClass ?? BVQDefines.AutomationClass.UNKNOWN,
      device?.automationBoardId ?? -1,
      installationsSelectors.getConnectedAutomationsData(state, deviceId),
      true,
    );
    if (!outcome.success) error({ file: FILE, functionName: 'writeLocalBackup->importBuList' }, outcome);

    // The phone may have joined another KEY during the import.
    const isSettingRefused =
      settingsData.length > 0 &&
      (hasLeftBoard(getState(), deviceId) || !(await writeSettings(deviceId, settingsData, context)));
    if (isSettingRefused) error({ file: FILE, functionName: 'writeLocalBackup-writeSettingsWithErrorManagement' });
    if (isSettingRefused && !outcome.success) refuse(SETTING_REFUSED);

    const before = installationsSelectors.getTransmitters(getState(), deviceId);
    const held = outcome.success ? boardusersData : before;
    dispatch(installationsActions.writeLocalBackupfn({ ...backup, boardusersData: held }));
    dispatch(installationsActions.setEditedOfflineInLocalInstallation({ deviceId }));
    await dispatch(fetchTransmitterInfo(deviceId));
    // The board gives the board users its own positions, has only some of them after a failed import, and stores no
    // names. So they are read again, and the names come from `data`.
    // Without the board, `getBoardusers` would store all of `data`.
    if (isConnectedOnSite(getState(), deviceId))
      await dispatch(getBoardusers({ automationId: deviceId, data: [...boardusersData, ...before] }));
    if (isSettingRefused) refuse(SETTING_REFUSED);
    accepted(outcome);
  },
);

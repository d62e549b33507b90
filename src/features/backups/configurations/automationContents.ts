import type { RootState } from '../../../app/store';
import { SafetyInputsCategoriesList } from '../../../domain/enumerations/automations';
import { installationsSelectors } from '../../../domain/installations';
import type { LocalBackup, RegisterSetting } from '../../../domain/records/backups';
import { technicianQiroKeySelectors } from '../../../local/qiroKey';

// The stored data of a local installation's automation, in the format of backups and templates.

/** The settings as last read from or written to the board, without unsaved edits. */
export const settingsOf = (state: RootState, deviceId: number): RegisterSetting[] =>
  technicianQiroKeySelectors
    .getAutomationParamsSettingsDataForSync(state, deviceId)
    .map(({ regId, value }) => ({ regId, value }));

export const localBackupOf = (state: RootState, deviceId: number, name: string, moment: number): LocalBackup => {
  const categories = installationsSelectors.getAutomationSafetyInputs(state, deviceId);
  const namesOf = (wanted: SafetyInputsCategoriesList) =>
    categories?.find(({ category }) => category === wanted)?.safetyInputs.map((input) => input.name) ?? [];

  return {
    id: moment,
    name,
    note: '',
    date: moment,
    localdeviceId: deviceId,
    boardusersData: installationsSelectors.getTransmitters(state, deviceId),
    safetyinputsData: {
      bus: namesOf(SafetyInputsCategoriesList.BUS),
      rio: namesOf(SafetyInputsCategoriesList.RIO),
      wired: namesOf(SafetyInputsCategoriesList.WIRED),
    },
    settingsData: settingsOf(state, deviceId),
  };
};

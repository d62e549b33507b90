import { firmwaresApi } from '../../api';
import { FwStage, type FwUpdateComponent } from '../../domain/enumerations/firmware';
import type { FwCategory, FwUpdateAvailability } from '../../domain/records/firmware';
import { operationsOf } from '../../operations/operation';
import { getFwStage } from './firmwares.selectors';

const operation = operationsOf('firmwares.thunks');

export const fetchFirmwaresList = operation<FwCategory[]>(
  'firmwares/fetch-firmwares-list',
  'getFirmwaresList',
  async (_, { getState, rejectWithValue }) => {
    const { success, data } = await firmwaresApi.getFirmwares(getFwStage(getState()) === FwStage.TEST);
    return success ? data : rejectWithValue({ message: 'ERROR ON FETCH FIRMWARES LIST', code: 400 });
  },
);

export const fetchFwUpdateAvailability = operation<FwUpdateAvailability, { deviceId: number }>(
  'firmwares/fetch-fw-update-availability',
  'fetchFwUpdateAvailability',
  async ({ deviceId }, { getState, rejectWithValue }) => {
    const { success, data } = await firmwaresApi.getFwUpdateAvailability(deviceId, getFwStage(getState()));
    return success ? data : rejectWithValue({ message: 'ERROR ON FETCH FW UPDATE AVAILABILITY', code: 400 });
  },
);

/** Starts an update of a device, or of one of its components, that the cloud does by itself. */
export const startFwUpdate = operation<{ status?: number }, { deviceId: number; component?: FwUpdateComponent }>(
  'firmwares/start-fw-update',
  'startFwUpdate',
  async ({ deviceId, component }, { getState, rejectWithValue }) => {
    const { success, data } = await firmwaresApi.startFwUpdate(deviceId, getFwStage(getState()), component);
    return success ? data : rejectWithValue({ message: 'ERROR ON START FW UPDATE', code: 400 });
  },
);

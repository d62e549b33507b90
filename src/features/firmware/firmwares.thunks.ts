/*
 * Asks the cloud for the firmware catalogue, for the update available to a device, and to start an
 * update. Each request takes the stage from the store when it runs, so `setFwStage` must come
 * before the dispatch and does not change a request already sent.
 */
import { firmwaresApi } from '../../api';
import { FwStage, type FwUpdateComponent } from '../../domain/enumerations/firmware';
import type { FwCategory, FwUpdateAvailability } from '../../domain/records/firmware';
import { accepted, operationsOf } from '../../operations/operation';
import { getFwStage } from './firmwares.selectors';

const operation = operationsOf('firmwares.thunks');

export const fetchFirmwaresList = operation<FwCategory[]>(
  'firmwares/fetch-firmwares-list',
  'getFirmwaresList',
  async (_, { getState, rejectWithValue }) => {
    // The catalogue request takes a flag instead of the stage: true for TEST, false for any other
    // stage.
    const { success, data } = await firmwaresApi.getFirmwares(getFwStage(getState()) === FwStage.TEST);
    // The code 400 is set here and is not the HTTP status, which can be 200.
    return success ? data : rejectWithValue({ message: 'ERROR ON FETCH FIRMWARES LIST', code: 400 });
  },
);

export const fetchFwUpdateAvailability = operation<FwUpdateAvailability, { deviceId: number }>(
  'firmwares/fetch-fw-update-availability',
  'fetchFwUpdateAvailability',
  async ({ deviceId }, { getState }) =>
    accepted(await firmwaresApi.getFwUpdateAvailability(deviceId, getFwStage(getState()))).data,
);

/** Starts an update of a device, or of one of its components, that the cloud does by itself. */
export const startFwUpdate = operation<{ status?: number }, { deviceId: number; component?: FwUpdateComponent }>(
  'firmwares/start-fw-update',
  'startFwUpdate',
  async ({ deviceId, component }, { getState }) =>
    accepted(await firmwaresApi.startFwUpdate(deviceId, getFwStage(getState()), component)).data,
);

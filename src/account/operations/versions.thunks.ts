/*
 * Fetches version data from the cloud as a store operation, whose result is the `data` of the
 * accepted answer.
 */
import { installationsApi } from '../../api';
import type { LocalDataVersions } from '../../domain/records/versions';
import { accepted } from '../../operations/operation';
import { AUTH_ACTIONS } from '../auth.actionTypes';
import { operation } from './authOperation';

/** The cloud's versions of the user's lists and local installations. */
export const getLocalDataVersioning = operation<LocalDataVersions>(
  AUTH_ACTIONS.GET_LOCAL_DATA_VERSIONING,
  'getLocalDataVersioning',
  async () => {
    const answer = await installationsApi.getLocalDataVersioning();
    // When the cloud refuses with an error of its own, the store gets that message and code
    // instead of these.
    return accepted(answer, { message: 'ERROR ON FETCH LOCAL DATA VERSIONING', code: 400 }).data;
  },
);

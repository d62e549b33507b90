/*
 * Fetches, creates, changes and deletes the installations of the signed-in user in the cloud.
 * Changes go to the cloud first and reach the store only after it has accepted them, so a refusal
 * leaves the store untouched. A fetch merely returns the list, which the reducers then store. The
 * deletion uses that fetch to find out whether an installation that the cloud cannot find really
 * is gone.
 */
import { getIsUserTechnician, getUserInfo } from '../../account/auth.selectors';
import { installationsApi } from '../../api';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import type { Installation } from '../../domain/records/installations';
import { accepted, refuse } from '../operation';
import { deletedOrGone } from './deletedOrGone';
import { installationsOperation } from './installationsOperation';
import { placeToSend } from './siteInCloud';
import { type Place, toSiteRequest } from './siteRequest';

export const fetchInstallations = installationsOperation(
  'FETCH_INSTALLATIONS',
  'fetchInstallations',
  async (isTechnician: boolean, { getState }) => {
    const state = getState();
    // Stops before any request is sent if no user is known.
    if (!getUserInfo(state)?.id) refuse({ message: 'NO USER ID' });

    const models = installationsSelectors.getDeviceModels(state);
    const answer = await installationsApi.getInstallations(isTechnician, models);
    // An empty list without success fails here instead of being returned. Otherwise the store
    // would take it for the new list and drop its connected installations.
    return accepted(answer, { message: 'ERROR ON FETCH INSTALLATIONS' }).data;
  },
);

export const createInstallation = installationsOperation(
  'CREATE_INSTALLATION',
  'createInstallation',
  async (place: Place, { dispatch, getState }) => {
    const { data: id, ...outcome } = await installationsApi.createNewInstallation(toSiteRequest(place));
    // A success without an id is refused too, since the installation could not be stored or
    // addressed without one.
    if (!outcome.success || !id) return refuse({ message: outcome.errorMessage, code: outcome.errorCode });

    const userId = getUserInfo(getState())?.id ?? 0;
    // Built from the given place, not from an answer of the cloud, which supplies only the id. A
    // missing time zone is stored as an empty string.
    const installation: Installation = { ...place, id, timezone: place.timezone ?? '', userId };
    dispatch(installationsActions.addInstallation(installation));
    return installation;
  },
);

export const editConnectedInstallation = installationsOperation(
  'MODIFY_INSTALLATION',
  'modifyInstallation',
  async ({ siteId, opened, ...edited }: Place & { siteId: number; opened?: Place }, { dispatch, getState }) => {
    const place = await placeToSend(siteId, edited, opened, getState());
    // Supplies the fields that are not part of a place. Changing only the name and description of
    // an installation with `userId` 1 leaves that 1 in the store.
    const held = installationsSelectors.getInstallationById(getState(), siteId);
    // Throws on a refusal, so the store is not updated.
    accepted(await installationsApi.modifyInstallation(siteId, toSiteRequest(place)));

    // The request has emptied the fields that were not given, so they are emptied in the store too.
    const { name, description, address, latitude, longitude, timezone } = place;
    const installation: Installation = {
      ...held,
      name,
      description,
      address,
      latitude,
      longitude,
      timezone,
      id: siteId,
    };
    dispatch(installationsActions.updateInstallation(installation));
    return installation;
  },
);

export const deleteInstallation = installationsOperation(
  'DELETE_INSTALLATION',
  'deleteInstallation',
  async (siteId: number, { dispatch, getState }) => {
    // The callback runs only if the cloud finds nothing to delete. It fetches the list again and
    // looks for the installation. If that fetch fails, the store keeps its old list, so the
    // installation counts as still there and the deletion fails.
    await deletedOrGone(installationsApi.deleteInstallation(siteId), async () => {
      await dispatch(fetchInstallations(getIsUserTechnician(getState())));
      return !!installationsSelectors.getInstallationById(getState(), siteId);
    });
    // Reached once the cloud has confirmed the deletion, or once the new list no longer has the
    // installation.
    dispatch(installationsActions.deleteInstallationAct(siteId));
  },
);

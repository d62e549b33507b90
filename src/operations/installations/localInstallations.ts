/*
 * Creates, edits, deletes and lists local installations through the API and brings the store in
 * line with the answers. Create, edit and delete first require that the store holds the
 * installation, and the two migration calls require the cloud. A refused answer stops an operation
 * before its later dispatches, so the store takes over only accepted data. Edit and delete bind
 * their context to the session and send through shared helpers, which hand their callbacks the
 * version to send. Delete has two earlier exits that make no request.
 */
import { installationsApi } from '../../api';
import { settingsSelectors } from '../../app/settings';
import { installationsActions } from '../../domain/installations';
import { IN_STEP_WITH_CLOUD } from '../../domain/installations/offlineMarks';
import type { SiteRequest } from '../../domain/records/installations';
import type { DataVersion } from '../../domain/records/versions';
import { accepted } from '../operation';
import { boundToSession } from '../session';
import { accountAction } from './accountAction';
import { changeSite, sendInTurn } from './changeSiteInCloud';
import { deletedOrGone } from './deletedOrGone';
import { removeLocalSites } from './deleteLocalDevice';
import { installationsOperation } from './installationsOperation';
import { holdUnderId } from './localSiteIds';
import { requireCloud, requireLocalInstallation, WITH_TWO_BLANKS } from './requirements';
import { noteSentDeletion } from './sentChanges';
import { mergePlace } from './siteInCloud';
import { type Place, toSiteRequest } from './siteRequest';

export { getLocalInstallationDataById } from './localSiteDownload';
export { uploadLocalInstallationData } from './localSiteUpload';

const { isOffline } = settingsSelectors;

/** A version that is missing in the cloud's answer is stored as an empty text. */
const heldVersion = ({ version = '', updatedAt = '' }: DataVersion) => ({ version, updatedAt });

export const createLocalInstallation = installationsOperation(
  'CREATE_LOCAL_INSTALLATION',
  'createLocalInstallation',
  async (previousId: number, context) => {
    const { dispatch, getState } = context;
    const held = requireLocalInstallation(getState(), previousId, WITH_TWO_BLANKS);
    const answer = await installationsApi.createNewLocalInstallation(toSiteRequest(held));
    const { data } = accepted(answer, { message: answer.errorMessage });

    // The order of the spreads matters: the cloud's version replaces the held one, and the marks
    // come last. If 7 was held and the cloud answers with siteId 41, the devices and the board
    // user lists that pointed to 7 point to 41 afterwards.
    holdUnderId({ ...held, ...heldVersion(data), ...IN_STEP_WITH_CLOUD }, data.siteId, context);
    dispatch(accountAction('updateLocalSiteVersionByCloud', data));
    return data;
  },
);

const placeOf = (request: SiteRequest): Place => ({
  name: request.Name,
  description: request.Description,
  latitude: request.Latitude,
  longitude: request.Longitude,
  address: request.Address,
  timezone: request.Timezone,
});

type LocalEdit = {
  siteId: number;
  payload: SiteRequest & { Version: string };
  /** The values that the form was opened with. What the user has not edited keeps its present value. */
  opened?: Place;
};

export const editLocalInstallation = installationsOperation(
  'EDIT_LOCAL_INSTALLATION',
  'editLocalInstallation',
  async ({ siteId, payload, opened }: LocalEdit, unbound) => {
    const context = boundToSession(unbound);
    requireLocalInstallation(context.getState(), siteId);
    const edited = placeOf(payload);
    // `opened` goes through the request form and back, so that it is compared with `edited` in the
    // same form. If the form was opened with name A and still says A, a name B held by now stays
    // B. Without `opened`, all edited values win.
    const changeOf = (held: Place) => (opened ? mergePlace(edited, placeOf(toSiteRequest(opened)), held) : edited);
    return changeSite(siteId, payload.Version, changeOf, context, async (Version, place) => {
      // `Version` stands after the spread and is the one handed to this callback, which need not
      // equal `payload.Version`.
      const answer = await installationsApi.editLocalInstallation(siteId, { ...toSiteRequest(place), Version });
      return heldVersion(accepted(answer, { message: answer.errorMessage }).data);
    });
  },
);

export const deleteLocalInstallation = installationsOperation(
  'DELETE_LOCAL_INSTALLATION',
  'deleteLocalInstallation',
  async ({ siteId, version }: { siteId: number; version: string }, unbound) => {
    const context = boundToSession(unbound);
    const { dispatch, getState } = context;
    const held = requireLocalInstallation(getState(), siteId);
    // This check comes before the offline check, so an installation that was only created on the
    // phone is removed at once, even offline, with no deletion to send later.
    if (held.createdOffline) return removeLocalSites([held], context);
    if (isOffline(getState())) return void dispatch(installationsActions.deleteInstallationOfflineAct(siteId));

    await sendInTurn(siteId, version, context, async (currentVersion) => {
      // The deletion is noted and saved before the request, so the note survives if the app is
      // killed before the answer arrives.
      await noteSentDeletion(siteId, context);
      await context.extra.save();
      await deletedOrGone(installationsApi.deleteLocalInstallation(siteId, currentVersion));
      dispatch(accountAction('removeLocalSiteVersionByCloud', siteId));
      // The installation is read again because `held` dates from before the awaits.
      await removeLocalSites([requireLocalInstallation(getState(), siteId)], context);
    });
  },
);

export const fetchLocalInstallationsList = installationsOperation(
  'GET_LOCAL_INSTALLATION_LIST',
  'fetchLocalInstallationsList',
  async ({ userId, sites = [] }: { userId?: number; sites?: number[] }, { dispatch }) => {
    const answer = await installationsApi.getLocalInstallations(userId);
    const { data } = accepted(answer, { message: answer.errorMessage });
    // Depends on the request, not on the answer: for sites [3, 5] it is false even if the cloud
    // returns neither, while an empty or omitted list passes on everything with true.
    const removeAll = sites.length === 0;
    const list = {
      data: removeAll
        ? data
        : {
            localInstallation: data.localInstallation.filter(({ id }) => sites.includes(id)),
            localSiteVersion: data.localSiteVersion.filter(({ siteId }) => sites.includes(siteId)),
          },
      removeAll,
    };
    dispatch(accountAction('setLocalSitesVersionByCloud', list));
    return list;
  },
);

// The cloud itself migrates the data of the older installer app. The phone only asks for it and starts the migration.

export const checkLocalDataToMigrate = installationsOperation(
  'CHECK_LOCAL_DATA_TO_MIGRATE',
  'checkLocalDataToMigrate',
  async (_, { getState }) => {
    requireCloud(getState());
    return accepted(await installationsApi.checkLocalDataToMigrate()).newUpdates;
  },
);

export const startLocalDataMigration = installationsOperation(
  'START_LOCAL_DATA_MIGRATION',
  'startLocalDataMigration',
  async (_, { getState }) => {
    requireCloud(getState());
    // The answer's content is not used; the call matters because it refuses a failed answer, so
    // `true` is returned only after acceptance.
    accepted(await installationsApi.startLocalDataMigration());
    return true as const;
  },
);

/*
 * Pairs requests about local installations with the transformers that turn their answers into the
 * app's records. A call takes its address from `QIRO_INSTALLATIONS_API`, starts the request on the
 * shared `client` and hands the pending request, with its transformer, to a wrapper from
 * `answers`. Edits, deletions and contact changes demand a version from the caller, so the version
 * that an earlier answer brought in `data` has to be kept between calls.
 */
import { withNullTexts } from '../domain/readable';
import type { Installation, LocalSiteDataUploadPayload, SiteRequest } from '../domain/records/installations';
import { type ApiClient, answered, answeredAsSent, answeredByStatus } from './answers';
import {
  transformerCheckLocalDataToMigrate,
  transformerCreateNewLocalInstallation,
  transformerDeleteLocalInstallation,
  transformerEditLocalInstallation,
  transformerGetLocalSiteData,
  transformerLocalDataVersioning,
  transformerLocalInstallations,
  transformerStartLocalDataMigration,
  transformerUploadLocalSiteData,
} from './localInstallations.transformers';
import { QIRO_INSTALLATIONS_API } from './paths';

/** The part of `installationsApi` for installations without a gateway, and for the versions of synchronised data. */
export const createLocalInstallationsApi = ({ client }: ApiClient) => ({
  // Without a `userId`, or with 0, the address is the bare `v1/local/sites`; 7 gives
  // `v1/local/sites?userid=7`.
  getLocalInstallations: (userId?: number) =>
    answered(client.get(QIRO_INSTALLATIONS_API.GET_LOCAL_INSTALLATION(userId)), transformerLocalInstallations),

  createNewLocalInstallation: (site: SiteRequest) =>
    answered(client.post(QIRO_INSTALLATIONS_API.LOCAL_INSTALLATION, site), transformerCreateNewLocalInstallation),

  // The version travels in the body here, beside the changed fields, whereas
  // `deleteLocalInstallation` puts it in the query.
  editLocalInstallation: (siteId: number, site: SiteRequest & { Version: string }) =>
    answeredByStatus(
      client.patch(QIRO_INSTALLATIONS_API.EDIT_LOCAL_INSTALLATION(siteId), site),
      transformerEditLocalInstallation,
    ),

  deleteLocalInstallation: (siteId: number, version: string) =>
    answeredByStatus(
      client.delete(QIRO_INSTALLATIONS_API.DELETE_LOCAL_INSTALLATION(siteId, version)),
      transformerDeleteLocalInstallation,
    ),

  associateContactToLocalInstallation: (association: { LocalsiteId: number; LocaluserId: number; Version: string }) =>
    answeredByStatus(
      client.post(QIRO_INSTALLATIONS_API.ASSOCIATE_CONTACT_TO_LOCAL_INSTALLATION, association),
      transformerEditLocalInstallation,
    ),

  // Shares the edit's transformer, because a contact change also leaves the caller nothing to read
  // but the installation's new version and date.
  removeAssociateContactToLocalInstallation: (siteId: number, version: string) =>
    answeredByStatus(
      client.delete(QIRO_INSTALLATIONS_API.REMOVE_ASSOCIATE_CONTACT_TO_LOCAL_INSTALLATION(siteId, version)),
      transformerEditLocalInstallation,
    ),

  /** Connected automations get new identifiers, which must differ from those of all `installations` in the store. */
  getLocalSiteData: (siteId: number, installations: Installation[]) =>
    answeredAsSent(client.get(QIRO_INSTALLATIONS_API.GET_LOCAL_SITE_DATA_BY_ID(siteId)), (answer) =>
      transformerGetLocalSiteData(answer, installations),
    ),

  // The address names no installation; the `Id` in the answer tells which one was written and
  // becomes `data.id`.
  uploadLocalSiteData: (payload: LocalSiteDataUploadPayload) =>
    answered(
      client.post(QIRO_INSTALLATIONS_API.UPLOAD_LOCAL_SITE_DATA, withNullTexts(payload)),
      transformerUploadLocalSiteData,
    ),

  checkLocalDataToMigrate: () =>
    answered(client.get(QIRO_INSTALLATIONS_API.LOCAL_DATA_MIGRATION), transformerCheckLocalDataToMigrate),

  // Posts, without a body, to the same address that `checkLocalDataToMigrate` reads: only the HTTP
  // method separates asking from starting.
  startLocalDataMigration: () =>
    answeredByStatus(client.post(QIRO_INSTALLATIONS_API.LOCAL_DATA_MIGRATION), transformerStartLocalDataMigration),

  getLocalDataVersioning: () =>
    answered(client.get(QIRO_INSTALLATIONS_API.GET_ALL_LOCAL_DATA_VERSIONING), transformerLocalDataVersioning),
});

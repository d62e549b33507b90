import { withNullTexts } from '../../domain/readable';
import { type ApiClient, answered, answeredBody, answeredByStatus } from '../answers';
import { QIRO_DEVICES_API } from '../paths';
import {
  transformerCreateExportedBuList,
  transformerDeleteExportedBuList,
  transformerGetAllExportedBuList,
  transformerGetExportedBuList,
  transformerImportBuList,
  type WireListedBoardUser,
} from './lists.transformers';

/** `Version` is the version that was last received for the user's lists, or empty. */
type ListRequest = { Name: string; Version: string };

/** For an automation in the cloud its `DeviceId` is enough; otherwise the request contains the board users. */
export type NewListRequest = ListRequest &
  (
    | { DeviceId: number }
    | {
        LocalsiteId?: number;
        LocaldeviceId?: number;
        BvqClassName?: string;
        BvqClassId?: number;
        BvqBoardId?: number;
        Boardusers: WireListedBoardUser[];
      }
  );

/** Exported lists of board users. They belong to a user, and a technician may name a customer. */
export const createBoardUserListsApi = ({ client }: ApiClient) => ({
  importBoardusersList: (automationId: number, listId: number, userId?: number) =>
    answeredBody(
      client.post(QIRO_DEVICES_API.BOARDUSERS_IMPORT(automationId, listId, userId)),
      transformerImportBuList,
    ),

  createBoardusersList: (list: NewListRequest, userId?: number) =>
    answered(
      client.post(QIRO_DEVICES_API.CREATE_BOARDUSERSLIST(userId), withNullTexts(list)),
      transformerCreateExportedBuList,
    ),

  getAllExportedBuList: (userId?: number, modelId?: number) =>
    answered(client.get(QIRO_DEVICES_API.GET_ALL_BOARDUSERSLISTS(userId, modelId)), transformerGetAllExportedBuList),

  getSingleExportedBuList: (listId: number) =>
    answered(client.get(QIRO_DEVICES_API.GET_BOARDUSERSLIST(listId)), transformerGetExportedBuList),

  deleteExportedBuList: (listId: number, version: string, userId?: number) =>
    answeredByStatus(
      client.delete(QIRO_DEVICES_API.DELETE_BOARDUSERSLIST(listId, version, userId)),
      transformerDeleteExportedBuList,
    ),

  editExportedBuList: (listId: number, change: ListRequest, userId?: number) =>
    answeredByStatus(
      client.patch(QIRO_DEVICES_API.RENAME_BOARDUSERSLIST(listId, userId), change),
      transformerDeleteExportedBuList,
    ),
});

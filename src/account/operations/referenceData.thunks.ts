import { expo } from '../../../app.json';
import { genericApi } from '../../api';
import { installationsAsync } from '../../operations/installations';
import { BVQDefines, boardServices } from '../../platform/boardServices';
import { AUTH_ACTIONS } from '../auth.actionTypes';
import { operation } from './authOperation';

/**
 * Fetches all that screens need to name devices, states and errors. The order matters: a table may need an earlier one.
 */
export const fetchDataForElaboration = operation<void, boolean>(
  AUTH_ACTIONS.FETCH_DATA_FOR_ELABORATION,
  'fetchDataForElaboration',
  async (isTechnician, { dispatch }) => {
    await dispatch(installationsAsync.fetchTranslations());
    await dispatch(installationsAsync.fetchDeviceCategories());
    await dispatch(installationsAsync.fetchDeviceModels());
    await dispatch(installationsAsync.fetchAutomationErrors());
    await dispatch(installationsAsync.fetchAutomationStates());
    await dispatch(installationsAsync.fetchTaskStates());
    await dispatch(installationsAsync.fetchDeviceModelsErrorCodes());
    // Not awaited, because nothing depends on the notices.
    dispatch(installationsAsync.getNotifications({ appId: expo.android.package }));
    await dispatch(installationsAsync.fetchInstallations(isTechnician));
    await dispatch(installationsAsync.fetchAllDeviceModelsConfigurationStates());
    await dispatch(installationsAsync.fetchServiceErrors());
  },
);

/** Passes the cloud's board definitions to the board library. */
export const fetchDataXml = operation<void>(AUTH_ACTIONS.FETCH_DATA_XML, 'fetchDataXml', async () => {
  const answer = await genericApi.getDataXml();
  if (!answer.Success) return;
  const result = await boardServices.setupDataXmlDownload(JSON.stringify(answer));
  if (result === BVQDefines.DataXmlDownloadResultType.OK) await boardServices.doDataXmlDownload();
});

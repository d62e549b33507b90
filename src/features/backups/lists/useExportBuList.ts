/*
 * Creates a new list from the board users of an automation. `exportList` first checks the number
 * of lists, then picks one of two ways: the phone sends the board users it holds in the store, or
 * the cloud gets just the device's id. Both ways reject when the creation fails and share the same
 * results page after a success.
 */
import { useState } from 'react';
import { authAsync } from '../../../account';
import { ResponseCodes } from '../../../api/responseCodes';
import type { ExportImportBUListStackScreen } from '../../../app/navigation/featureRoutes';
import { MainStackScreen, ResultsStackScreen } from '../../../app/navigation/routes';
import { useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useAwaitedOperation } from '../../../app/toasts/useAwaitedOperation';
import { installationsSelectors } from '../../../domain/installations';
import { toBoardUser } from '../../../domain/installations/localSiteDocument';
import { useTranslation } from '../../../i18n/i18n';
import { dayInAppLanguage } from '../shared/dayInAppLanguage';
import { listsOf, listsVersionOf } from './lists.selectors';
import type { ExportImportBUListStackProps } from './routes';

/**
 * With 19 lists an export still starts, with 20 it is refused before any request.
 */
const MAX_LISTS = 20;

export const useExportBuList = ({
  route,
  navigation,
}: ExportImportBUListStackProps<ExportImportBUListStackScreen.EXPORT_BU_LIST>) => {
  const { t } = useTranslation();
  const { dispatch, getState } = useAppStore();
  const { openErrorToast } = useHelperToast();
  const awaitOperation = useAwaitedOperation({ byCodeOnly: true });
  const { device, impersonificationUser: customer, isLocalInstallation } = route.params;
  // The initializer runs once, on the first render, so later renders do not overwrite a name the
  // user has typed.
  const [name, setName] = useState<string>(
    () => `${t('IMPORT_EXPORT_BU_LIST.DEFAULT_PREFIX_BU_LIST_NAME')}_${dayInAppLanguage(Date.now())}`,
  );

  /** The new list belongs to the user, even when a technician works on behalf of a customer. */
  const exportFromPhone = async () => {
    // Everything is read from the store when the export starts, so the list holds the board users
    // as the phone knows them at that moment. A `siteId` of null is passed as undefined.
    const payload = {
      Name: name,
      LocaldeviceId: device.id,
      Version: listsVersionOf(getState()),
      LocalsiteId: device.siteId ?? undefined,
      BvqBoardId: device.automationBoardId,
      BvqClassId: device.automationClass,
      BvqClassName: installationsSelectors.getBoardNameOfDevice(getState(), device.id),
      Boardusers: installationsSelectors.getTransmitters(getState(), device.id).map(toBoardUser),
    };
    // `unwrap` throws when the creation was rejected, so the check below runs just for a created
    // list, whose id it needs.
    const { id } = await dispatch(authAsync.createExportedBoardusersList({ payload, onlyOnlineMode: false })).unwrap();
    // A list that was sent to the cloud directly is not in the store yet.
    if (!listsOf(getState()).some((list) => list.id === id)) await dispatch(authAsync.getAllExportedBoardusersList());
  };

  const exportInCloud = async () => {
    // Carries no board users, unlike the payload from the phone. The version must belong to the
    // same owner as the new list, hence the customer in the call.
    const payload = { Name: name, DeviceId: device.id, Version: listsVersionOf(getState(), customer) };
    // Of the requests in this function, this one alone is unwrapped. A dispatched thunk resolves
    // even when it is rejected, so a failed fetch further down does not turn the export into an
    // error.
    await dispatch(
      authAsync.createExportedBoardusersList({ payload, onlyOnlineMode: true, userId: customer?.id }),
    ).unwrap();
    // The export counts as successful even if the lists cannot be fetched now.
    if (!customer) await dispatch(authAsync.getAllExportedBoardusersList());
    else if (device.modelId)
      await dispatch(authAsync.getAllExportedBoardusersListAsUser({ userId: customer.id, modelId: device.modelId }));
  };

  const exportList = () => {
    if (listsOf(getState(), customer).length >= MAX_LISTS) {
      const title = 'IMPORT_EXPORT_BU_LIST.REACHED_MAX_IMPORTLIST_NUMBER_ERROR';
      return openErrorToast(ResponseCodes.RESP_CODE_BAD_REQUEST, undefined, title);
    }
    // The local way also needs the device models in the store. Without them, even a local
    // installation is exported through the cloud.
    const isLocal = isLocalInstallation && !!installationsSelectors.getDeviceModels(getState());
    // The chosen function is handed over, not called here. `replace` takes this form off the
    // stack, so going back from the results does not return to it.
    awaitOperation(isLocal ? exportFromPhone : exportInCloud, () =>
      navigation.replace(MainStackScreen.RESULTS_STACK, {
        screen: ResultsStackScreen.EXPORT_IMPORT_BU_LIST_RESULT,
        params: { isImportResult: false },
      }),
    );
  };

  return { name, setName, exportList };
};

/*
 * Renames or deletes one exported list of board users, either the user's own or that of a
 * customer. Both actions pass through `change`, which checks the model, reads the current version
 * from the store, sends the request and leaves the screen after a success. The presence of a
 * customer decides between the plain requests and their `AsUser` variants.
 */
import { authAsync } from '../../../account';
import type { ExportImportBUListStackScreen } from '../../../app/navigation/featureRoutes';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useAwaitedOperation } from '../../../app/toasts/useAwaitedOperation';
import { useTranslation } from '../../../i18n/i18n';
import type { Dispatched } from '../../../operations/operation';
import { error } from '../../../platform/logger';
import { DeleteDrawer, useBottomSheet, useLatest } from '../../../ui';
import { useNameDrawer } from '../shared/useNameDrawer';
import { listsOf, listsVersionOf } from './lists.selectors';
import type { ExportImportBUListStackProps } from './routes';

type OfCustomer = { userId: number; modelId: number };

export const useEditExportedBuList = ({
  route,
  navigation,
}: ExportImportBUListStackProps<ExportImportBUListStackScreen.EDIT_BU_LIST>) => {
  const { t } = useTranslation();
  const { dispatch, getState } = useAppStore();
  const { open, close } = useBottomSheet();
  const { genericErrorToast, genericSuccessToast } = useHelperToast();
  const awaitOperation = useAwaitedOperation({ byCodeOnly: true });
  const { buList, device, impersonificationUser: customer } = route.params;
  const buListId = buList.id;
  // The store's entry wins over the copy in the route, so an update in the store shows up on the
  // screen. The copy fills in while the store has no list with this id.
  const list = useAppSelector((state) => listsOf(state, customer).find(({ id }) => id === buListId) ?? buList);
  const isOffline = useAppSelector(settingsSelectors.isOffline);

  const change = (send: (version: string, ofCustomer?: OfCustomer) => Dispatched) => {
    const modelId = device?.modelId;
    // A customer's lists are fetched again after the change, and this request needs the automation's model.
    if (customer && !modelId) {
      error({ file: 'edit-exported-bu-list', functionName: 'change', message: 'error device cannot be undefined!' });
      return genericErrorToast();
    }
    // Stays undefined for the user's own lists, which is how `rename` and `remove` know to choose
    // the plain request.
    const ofCustomer = customer && modelId ? { userId: customer.id, modelId } : undefined;
    // The version comes from the store at the moment of sending, not from the last render, so a
    // version that arrived while a drawer was open is used.
    awaitOperation(send(listsVersionOf(getState(), customer), ofCustomer), () => {
      genericSuccessToast();
      navigation.goBack();
    });
  };

  const rename = (Name: string) =>
    change((Version, ofCustomer) => {
      const renaming = { buListId, payload: { Name, Version } };
      return ofCustomer
        ? dispatch(authAsync.renameExportedBuListAsUser({ ...renaming, ...ofCustomer }))
        : dispatch(authAsync.renameExportedBuList(renaming));
    });
  const askForName = useNameDrawer('LIST', rename);

  const remove = () => {
    // The drawer closes before the request starts, because a success leaves this screen.
    close();
    change((version, ofCustomer) =>
      ofCustomer
        ? dispatch(authAsync.deleteExportedBoardusersListAsUser({ buListId, version, ...ofCustomer }))
        : dispatch(authAsync.deleteExportedBoardusersList({ buListId, version })),
    );
  };
  const latestRemove = useLatest(remove);

  // Offline, a list from the cloud is read-only, while one with `createdOffline` can still be
  // changed. Online, `isReadOnly` is false for both.
  return {
    list,
    isReadOnly: isOffline && !list.createdOffline,
    askToRename: () => askForName(buList.name),
    askToDelete: () =>
      open({
        content: (
          <DeleteDrawer
            title={t('IMPORT_EXPORT_BU_LIST.DELETE_DRAWER_TITLE')}
            description={t('IMPORT_EXPORT_BU_LIST.DELETE_DRAWER_DESCRIPTION')}
            onDeletePress={() => latestRemove.current()}
            onCloseAction={close}
          />
        ),
      }),
  };
};

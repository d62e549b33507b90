/*
 * Gathers everything the details screen of a gateway can open: cards, the settings drawer and the
 * action of the add button. It starts the fetching of the data, builds the handlers and passes
 * them to the hooks that make the cards and drawer entries. All drawers share one bottom sheet,
 * whose `close` is handed to those that must shut it.
 */
import { MainStackScreen, ResultsStackScreen } from '../../../app/navigation/routes';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { checkIfDeviceIsGateway } from '../../../domain/devices/deviceKinds';
import { installationsSelectors } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import { BOTTOM_SHEET_ID, ListPressableDrawer, useBottomSheet } from '../../../ui';
import { DeleteInstallationAndDevices, DeviceToDelete } from '../../installations/DeleteInstallationAndDevices';
import { useAddNewDeviceDrawer } from '../addDevice/useAddNewDeviceDrawer';
import type { GatewayContext } from './details.types';
import { fetchGatewayInformation } from './fetchGatewayInformation';
import { useGatewayData } from './useGatewayData';
import { useGatewayDetailsConfig } from './useGatewayDetailsConfig';
import { useGatewayDetailsVyka } from './useGatewayDetailsVyka';
import { useShareMenu } from './useShareMenu';

/**
 * `isVYKACGw` is split off because the rest, a plain `GatewayContext`, is passed on whole to the
 * menu hooks.
 */
export const useGatewayDetails = ({ isVYKACGw, ...context }: GatewayContext & { isVYKACGw: boolean }) => {
  const { navigation, device, impersonificationUser } = context;
  const { id: deviceId, siteId, modelId } = device;
  const { t } = useTranslation();
  const dispatch = useThunkDispatch();
  const { open, close } = useBottomSheet();
  // Undefined when the device has no site or its installation is not in the store, so
  // `useGatewayDetailsConfig` has to cope with an unknown owner.
  const ownerId = useAppSelector((state) =>
    siteId ? installationsSelectors.getInstallationById(state, siteId)?.userId : undefined,
  );
  // A model that is not in the store counts as not sharable.
  const isSharable = useAppSelector((state) => !!installationsSelectors.getSingleDeviceModel(state, modelId)?.sharable);
  const { openAddDeviceDrawer } = useAddNewDeviceDrawer({ navigation, deviceId, impersonificationUser });
  // The entries of the add drawer are taken out here, so that spreading `vykaCards` into the
  // result returns cards only.
  const { vykaFabButtonDrawerData, ...vykaCards } = useGatewayDetailsVyka({ ...context, closeDrawer: close });
  const shareHandlers = useShareMenu(context);
  useGatewayData(device);

  // The drawer serves gateways and sub-gateways; the category of the device decides which kind it
  // is told to delete. The result screen gets the whole device in its params, so it need not look
  // it up in the store.
  const openDeleteDeviceDrawer = () =>
    open({
      id: BOTTOM_SHEET_ID.DELETE_INSTALLATION_AND_DEVICES,
      content: (
        <DeleteInstallationAndDevices
          deviceId={deviceId}
          deviceType={checkIfDeviceIsGateway(device.categoryId) ? DeviceToDelete.GATEWAY : DeviceToDelete.SUB_GATEWAY}
          closeAction={close}
          customAction={async () =>
            navigation.navigate(MainStackScreen.RESULTS_STACK, {
              screen: ResultsStackScreen.DELETE_DEVICE_RESULT,
              params: { device, impersonificationUser },
            })
          }
        />
      ),
    });

  const { manageGatewayCards, gatewayDetailsDrawerData } = useGatewayDetailsConfig(
    ownerId,
    {
      ...shareHandlers,
      openDeleteDeviceDrawer,
      // Not `navigate`: from a sub-gateway it would return to the open screen with the devices of its gateway.
      onGoToDevices: () => navigation.push(MainStackScreen.GATEWAY_DEVICES, { device, impersonificationUser }),
      onAnagraficPress: () => {
        close();
        // Not awaited: the information screen opens at once, and the answer reaches it through the
        // store.
        dispatch(fetchGatewayInformation(device));
        navigation.navigate(MainStackScreen.GATEWAY_INFORMATION, { deviceId, impersonificationUser });
      },
      onEditPress: () => {
        close();
        navigation.navigate(MainStackScreen.MODIFY_NAME_GATEWAY, { deviceId });
      },
    },
    isSharable,
  );

  const openGatewayDetailsDrawer = () =>
    open({ title: t('GATEWAY_DETAILS.SETTINGS'), content: <ListPressableDrawer data={gatewayDetailsDrawerData} /> });

  // An access-control gateway can take more than devices, so its add button first offers a choice;
  // for other gateways `fabButtonPress` opens the drawer for a new device directly.
  const askWhatToAdd = () =>
    open({
      title: t('GATEWAY_DETAILS.WHAT_DO_YOU_WANT_TO_ADD_DRAWER.TITLE'),
      content: <ListPressableDrawer data={vykaFabButtonDrawerData} />,
    });

  return {
    ...vykaCards,
    manageGatewayCards,
    openGatewayDetailsDrawer,
    fabButtonPress: isVYKACGw ? askWhatToAdd : openAddDeviceDrawer,
  };
};

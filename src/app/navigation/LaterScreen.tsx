import { useNavigation } from '@react-navigation/native';
import type { Installation } from '../../domain/records/installations';
import type { Customer } from '../../domain/records/people';
import { ScreenContainer, SimpleHeader, useBottomSheet } from '../../ui';
import { TicketsStackScreen } from './featureRoutes';
import type { MainStackNavigation } from './routeParams';
import { MainStackScreen } from './routes';

/** This file stands in for what is still to be built: the screens, and below them the services of other features. */
const LaterScreen = ({ route }: { route: { name: string } }) => {
  const { goBack, canGoBack } = useNavigation();

  return (
    <ScreenContainer header={<SimpleHeader title={route.name} onBackPress={canGoBack() ? goBack : undefined} />} />
  );
};

export const useTicket = ({ navigation }: { navigation: MainStackNavigation }) => {
  const { close } = useBottomSheet();

  return {
    onAskSupportPress: (siteId: number) => {
      close();
      const screen = TicketsStackScreen.CREATE_TICKET_FIRST_STEP;
      navigation.navigate(MainStackScreen.TICKETS_STACK, { screen, params: { siteId } });
    },
  };
};

export const useLocalDataSyncProvider = () => ({
  localDataSyncInProgress: false,
  localDataSyncMessage: '',
  startHide: false,
  startTemplateUploadSync: () => false,
  onRestartLocalDataSyncProcess: (_skipDataMigration: boolean, _startDelay?: number) => false,
  checkOnRestartLocalDataSyncProcess: (_installation?: Installation) => false,
});

/** The first kind of device that its drawer will offer */
export const useAddNewDeviceDrawer = ({
  navigation,
  deviceId,
  impersonificationUser,
}: {
  navigation: Pick<MainStackNavigation, 'navigate'>;
  deviceId: number;
  isInstallation?: boolean;
  impersonificationUser?: Customer;
}) => ({
  openAddDeviceDrawer: () =>
    navigation.navigate(MainStackScreen.SCAN_QR_CODE_GATEWAY, {
      isNewInstallation: false,
      siteId: deviceId,
      impersonificationUser,
    }),
});

export const useLocalQiroKeyFunctions = (_actions: {
  onAssistancePress: () => void;
  onStartActionAfterConnection: () => Promise<void>;
}) => {
  const { close } = useBottomSheet();
  const { navigate } = useNavigation<MainStackNavigation>();

  return {
    connectToExistentQiroKeysOrOpenDrawer: async (_onFailure: () => Promise<void>) => {
      close();
      navigate(MainStackScreen.QIRO_KEY_LIST);
    },
  };
};

export {
  LaterScreen as AddLocalTransmitterInfo,
  LaterScreen as AutomationCommands,
  LaterScreen as AutomationCommandsKdo,
  LaterScreen as AutomationDetails,
  LaterScreen as AutomationErrorsList,
  LaterScreen as AutomationInformation,
  LaterScreen as AutomationParamsDetails,
  LaterScreen as AutomationParamsPreview,
  LaterScreen as AutomationSafetyInputs,
  LaterScreen as BackupConfigurationStack,
  LaterScreen as BusConsumptionCalculation,
  LaterScreen as ChooseQiroKeyType,
  LaterScreen as ChooseTransmitter,
  LaterScreen as CloudStateOperation,
  LaterScreen as ConfigAutomationParams,
  LaterScreen as ConfigVirtualAutomationEditParams,
  LaterScreen as ConfigVirtualAutomationParams,
  LaterScreen as ContactsStack,
  LaterScreen as EditAutomationPassword,
  LaterScreen as EditGroupTransmitter,
  LaterScreen as EditLocalTransmitter,
  LaterScreen as EthernetConnection,
  LaterScreen as ExportImportBUListStack,
  LaterScreen as FirmwaresStack,
  LaterScreen as Gateway4gConnection,
  LaterScreen as GatewayConnectionConfirmed,
  LaterScreen as GatewayDetails,
  LaterScreen as GatewayDevices,
  LaterScreen as GatewayErrorInitOrConnection,
  LaterScreen as GatewayEventLog,
  LaterScreen as GatewayInformation,
  LaterScreen as GatewayInsertWifiPassword,
  LaterScreen as GatewayResetInfo,
  LaterScreen as GatewayWifiConnection,
  LaterScreen as GatewayWifiList,
  LaterScreen as LocalTransmitterAssociation,
  LaterScreen as ManagePasswordAutomation,
  LaterScreen as ManualConfiguration,
  LaterScreen as ModifyAutomationSafetyInput,
  LaterScreen as ModifyInstallation,
  LaterScreen as ModifyNameGateway,
  LaterScreen as QiroKeyInformation,
  LaterScreen as QiroKeyList,
  LaterScreen as QiroKeyMaintenance,
  LaterScreen as QiroKeyMaintenanceChangePassword,
  LaterScreen as QuickSetup,
  LaterScreen as ScanQrCodeGateway,
  LaterScreen as ScanQrCodeSubgateway,
  LaterScreen as ScenariosStack,
  LaterScreen as ShareDeviceStack,
  LaterScreen as Support,
  LaterScreen as TicketsStack,
  LaterScreen as TimersStack,
  LaterScreen as TransferRequestsHistory,
  LaterScreen as TransmitterAcquisition,
  LaterScreen as TransmitterDetails,
  LaterScreen as TransmitterFunction,
  LaterScreen as TransmitterList,
  LaterScreen as UserProfileStack,
  LaterScreen as VirtualAutomationCommands,
  LaterScreen as VykaStack,
};

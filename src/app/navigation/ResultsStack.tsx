/*
 * Registers the pages that report how an operation ended as one nested stack, so that the main
 * stack needs a single route for all of them. A caller navigates to that route with `{ screen,
 * params }`, and this stack picks the page by name: `{ screen: 'ModifyGroup', params: { deviceId:
 * 1 } }` makes `ModifyGroup` the current route, which is also the name that screen tracking
 * reports. Options, crash handling and the rules for `navigate` and `push` come from the shared
 * `StackNavigator`.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { AddAccessoryResult } from '../results/AddAccessoryResult';
import { AddAutomationResult } from '../results/AddAutomationResult';
import { CreateTemplateResult } from '../results/CreateTemplateResult';
import { CreateTicketResult } from '../results/CreateTicketResult';
import { DeleteAutomationResult } from '../results/DeleteAutomationResult';
import { DeleteDeviceResult } from '../results/DeleteDeviceResult';
import { DeleteInstallationResult } from '../results/DeleteInstallationResult';
import { DeleteTransferOrAssociationResult } from '../results/DeleteTransferOrAssociationResult';
import { DeleteTransmitterGroupResult } from '../results/DeleteTransmitterGroupResult';
import { DeleteTransmitterResult } from '../results/DeleteTransmitterResult';
import { EmailTransferResendResult } from '../results/EmailTransferResendResult';
import { ExecuteBackupResult } from '../results/ExecuteBackupResult';
import { ExportBuListResult } from '../results/ExportBuListResult';
import { ImportTemplateResult } from '../results/ImportTemplateResult';
import { ModifyGroupResult } from '../results/ModifyGroupResult';
import { RestoreBackupResult } from '../results/RestoreBackupResult';
import { ResultConnectionLocalQiroKey } from '../results/ResultConnectionLocalQiroKey';
import { ShareDeviceResult } from '../results/ShareDeviceResult';
import type { ResultsStackParams } from './routeParams';
import { ResultsStackScreen } from './routes';
import { StackNavigator } from './StackNavigator';

/**
 * Only `Screen` is taken, because `StackNavigator` brings its own `Navigator`. A `Screen` merely
 * describes a route for the navigator around it, so the two need not come from the same call; the
 * type argument checks the names against `ResultsStackParams`. A new page therefore needs its name
 * in `ResultsStackScreen`, its params in that type and a `Screen` below, without which navigating
 * to it finds no route. The `Screen` elements must be direct children, as a navigator does not
 * accept components that wrap them.
 */
const { Screen } = createNativeStackNavigator<ResultsStackParams>();

/** The pages with the result of an operation. Always open it with the name of a page. */
export const ResultsStack = () => (
  <StackNavigator>
    <Screen name={ResultsStackScreen.ADD_ACCESSORY_RESULT} getComponent={() => AddAccessoryResult} />
    <Screen name={ResultsStackScreen.ADD_AUTOMATION_RESULT} getComponent={() => AddAutomationResult} />
    <Screen name={ResultsStackScreen.MODIFY_GROUP} getComponent={() => ModifyGroupResult} />
    <Screen name={ResultsStackScreen.DELETE_INSTALLATION_RESULT} getComponent={() => DeleteInstallationResult} />
    <Screen name={ResultsStackScreen.DELETE_DEVICE_RESULT} getComponent={() => DeleteDeviceResult} />
    <Screen name={ResultsStackScreen.DELETE_AUTOMATION_RESULT} getComponent={() => DeleteAutomationResult} />
    <Screen name={ResultsStackScreen.DELETE_TRANSMITTER_RESULT} getComponent={() => DeleteTransmitterResult} />
    <Screen
      name={ResultsStackScreen.DELETE_TRANSMITTERS_GROUP_RESULT}
      getComponent={() => DeleteTransmitterGroupResult}
    />
    <Screen
      name={ResultsStackScreen.RESULT_CONNECTION_PAIR_LOCAL_QIRO_KEY}
      getComponent={() => ResultConnectionLocalQiroKey}
    />
    <Screen name={ResultsStackScreen.CREATE_TICKET_RESULT} getComponent={() => CreateTicketResult} />
    <Screen name={ResultsStackScreen.SHARE_DEVICE_RESULT} getComponent={() => ShareDeviceResult} />
    <Screen
      name={ResultsStackScreen.DELETE_TRANSFER_OR_ASSOCIATION_RESULT}
      getComponent={() => DeleteTransferOrAssociationResult}
    />
    <Screen name={ResultsStackScreen.EMAIL_TRANSFER_RESEND_RESULT} getComponent={() => EmailTransferResendResult} />
    <Screen name={ResultsStackScreen.EXECUTE_BACKUP_RESULT} getComponent={() => ExecuteBackupResult} />
    <Screen name={ResultsStackScreen.CREATE_TEMPLATE_RESULT} getComponent={() => CreateTemplateResult} />
    <Screen name={ResultsStackScreen.RESTORE_BACKUP_RESULT} getComponent={() => RestoreBackupResult} />
    <Screen name={ResultsStackScreen.IMPORT_TEMPLATE_RESULT} getComponent={() => ImportTemplateResult} />
    <Screen name={ResultsStackScreen.EXPORT_IMPORT_BU_LIST_RESULT} getComponent={() => ExportBuListResult} />
  </StackNavigator>
);

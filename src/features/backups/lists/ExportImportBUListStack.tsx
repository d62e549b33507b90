/*
 * Registers the screens for exporting, browsing, editing and importing lists in one native stack.
 * `ExportImportBUListStackParams` ties each route name to its params, so a route needs an entry
 * both there and here.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { ExportImportBUListStackScreen as Route } from '../../../app/navigation/featureRoutes';
import { StackNavigator } from '../../../app/navigation/StackNavigator';
import { EditExportedBuList } from './EditExportedBuList';
import { ExportBuList } from './ExportBuList';
import { ImportBuList } from './ImportBuList';
import { ImportBuListInProgress } from './ImportBuListInProgress';
import type { ExportImportBUListStackParams } from './routes';
import { ShowExportedBuList } from './ShowExportedBuList';

/**
 * Created once at module level: calling it during render would give a new component type each time
 * and remount the screens.
 */
const { Screen } = createNativeStackNavigator<ExportImportBUListStackParams>();

/** The screens for lists of board users, which are exported from one automation and imported into others. */
export const ExportImportBUListStack = () => (
  <StackNavigator>
    <Screen name={Route.EXPORT_BU_LIST} getComponent={() => ExportBuList} />
    <Screen name={Route.SHOW_BU_LIST} getComponent={() => ShowExportedBuList} />
    <Screen name={Route.EDIT_BU_LIST} getComponent={() => EditExportedBuList} />
    <Screen name={Route.IMPORT_BU_LIST} getComponent={() => ImportBuList} />
    <Screen name={Route.IMPORT_BU_LIST_IN_PROGRESS} getComponent={() => ImportBuListInProgress} />
  </StackNavigator>
);

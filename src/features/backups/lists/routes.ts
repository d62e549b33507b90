import type { ExportImportBUListStackScreen } from '../../../app/navigation/featureRoutes';
import type { LaterScreenParams } from '../../../app/navigation/LaterScreen';
import type { FeatureStackProps } from '../../../app/navigation/routeParams';

export type ExportImportBUListStackParams = {
  [ExportImportBUListStackScreen.EXPORT_BU_LIST]: LaterScreenParams;
  [ExportImportBUListStackScreen.SHOW_BU_LIST]: LaterScreenParams;
  [ExportImportBUListStackScreen.EDIT_BU_LIST]: LaterScreenParams;
  [ExportImportBUListStackScreen.IMPORT_BU_LIST]: LaterScreenParams;
  [ExportImportBUListStackScreen.IMPORT_BU_LIST_IN_PROGRESS]: LaterScreenParams;
};

export type ExportImportBUListStackProps<Screen extends ExportImportBUListStackScreen> = FeatureStackProps<
  ExportImportBUListStackParams,
  Screen
>;

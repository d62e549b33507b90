import type { ExportImportBUListStackScreen } from '../../../app/navigation/featureRoutes';
import type { FeatureStackProps, OnBehalf } from '../../../app/navigation/routeParams';
import type { ExportedBuList } from '../../../domain/records/boardUsers';
import type { SiteDevice } from '../../../domain/records/installations';

/** `device` is the automation. It is undefined when the lists are opened without an automation. */
type ListParams = OnBehalf & { device?: SiteDevice; isLocalInstallation?: boolean };
type AutomationParams = ListParams & { device: SiteDevice };

export type ExportImportBUListStackParams = {
  [ExportImportBUListStackScreen.EXPORT_BU_LIST]: AutomationParams;
  [ExportImportBUListStackScreen.SHOW_BU_LIST]: ListParams | undefined;
  [ExportImportBUListStackScreen.EDIT_BU_LIST]: ListParams & { buList: ExportedBuList };
  /** `buList` is selected when the screen opens. */
  [ExportImportBUListStackScreen.IMPORT_BU_LIST]: AutomationParams & { buList?: ExportedBuList };
  /** `id` is the identifier of the cloud's task. */
  [ExportImportBUListStackScreen.IMPORT_BU_LIST_IN_PROGRESS]: AutomationParams & { buList: ExportedBuList; id: number };
};

export type ExportImportBUListStackProps<Screen extends ExportImportBUListStackScreen> = FeatureStackProps<
  ExportImportBUListStackParams,
  Screen
>;

import { vykModuleTypeToFwUpdateComponent } from '../../../api/firmwares.api';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { VykaUpdateType, VykModuleType } from '../../../domain/enumerations/accessControl';
import type { VykaModule, VykaModuleChange, VykaModuleConfig } from '../../../domain/records/accessControl';
import { useTranslation } from '../../../i18n/i18n';
import { fetchFwUpdateAvailability } from '../../firmware/firmwares.thunks';
import { vykaAsync, vykaSelectors } from '../data';
import { quietly } from '../shared/useChange';
import { useRecordChanges } from '../shared/useRecordChanges';
import { kindOf } from './moduleKinds';
import { withSlot } from './slots/slots';
import { emptyMessage } from './welcomePages';

/** Runs after a successful change. */
type Done = () => void;

export const useModuleById = (moduleId?: number) =>
  useAppSelector((state) => (moduleId === undefined ? undefined : vykaSelectors.module.getModuleById(state, moduleId)));

/** The modules of a gateway's panel, and every change of them. A change reaches the panel with its next programming. */
export const useModule = ({ deviceId: gatewayId, moduleId }: { deviceId: number; moduleId?: number }) => {
  const { t } = useTranslation();
  const dispatch = useThunkDispatch();
  const { refresh, apply, applyEdit } = useRecordChanges('module');
  const module = useModuleById(moduleId);
  const type = module?.type ?? VykModuleType.VYK_MODULE_TYPE_UNKNOWN;
  const versionUpdate = useAppSelector(vykaSelectors.versionUpdate.getVersionUpdateList);

  const edit = (id: number, body: VykaModuleChange, onSuccess?: () => void) =>
    apply(() => dispatch(vykaAsync.editModule({ gatewayId, moduleId: id, body })), onSuccess);

  /** For lists, which a change sends whole: `change` gets the module as the cloud holds it now. */
  const editList = (id: number, change: (held: VykaModule) => Partial<VykaModuleConfig>, onSuccess?: () => void) =>
    applyEdit(
      id,
      (held) => dispatch(vykaAsync.editModule({ gatewayId, moduleId: id, body: { config: change(held) } })),
      onSuccess,
    );

  return {
    loader: useAppSelector(vykaSelectors.module.getModuleLoader),
    moduleList: useAppSelector(vykaSelectors.module.getModuleList),
    configs: useAppSelector(vykaSelectors.module.getModuleConfig),
    moduleConfig: useAppSelector((state) => vykaSelectors.module.getModuleConfigByType(state, type)),
    module,
    versionUpdate,

    fetchModules: refresh,
    fetchFwVersion: quietly(() => dispatch(fetchFwUpdateAvailability({ deviceId: gatewayId }))),

    onOrderChange: (id: number, position: number, done?: Done) => edit(id, { position }, done),
    onEditName: (id: number, name: string, done?: Done) => edit(id, { name }, done),
    onEditSettings: (id: number, config: Partial<VykaModuleConfig>, done?: Done) => edit(id, { config }, done),
    onChangeLayout: (id: number, Layout: number, done?: Done) => edit(id, { config: { Layout } }, done),
    onEditMessage: (id: number, change: (held: string[]) => string[], done?: Done) =>
      editList(id, ({ config }) => ({ WelcomeMsg: change(config.WelcomeMsg) }), done),
    onDeleteAllPage: (id: number, done?: Done) => edit(id, { config: { WelcomeMsg: emptyMessage() } }, done),
    /** Empties the slot when no unit is given. */
    onEditButton: (id: number, index: number, unitId?: string, done?: Done) =>
      editList(id, (held) => ({ Buttons: withSlot(held, index, unitId) }), done),
    onAddModule: (added: VykModuleType, done?: Done) =>
      apply(() => dispatch(vykaAsync.addModule({ gatewayId, type: added })), done),
    deleteModule: (id: number, done?: Done) =>
      apply(() => dispatch(vykaAsync.deleteModule({ gatewayId, moduleId: id })), done),

    /** Whether the cloud can update this part of the module at all, not whether it has something newer. */
    hasFwUgrade: (lte = false) => {
      const part = lte ? VykaUpdateType.LTE_MODULE : VykaUpdateType.MAIN;
      return versionUpdate.some(({ vykaUpdateTypeMap: map }) => !!module && map?.[0] === type && map[1] === part);
    },
    getVersion: (lte = false) => {
      const name = vykModuleTypeToFwUpdateComponent(type, lte);
      return name && versionUpdate.find(({ component }) => component === name);
    },
    getModuleName: () => {
      const kind = kindOf(module);
      return kind ? t(kind.name) : '';
    },
  };
};

import { vykModuleTypeToFwUpdateComponent } from '../../../api/firmwares.api';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { VykaUpdateType, VykModuleType } from '../../../domain/enumerations/accessControl';
import type { VykaModuleChange, VykaModuleConfig } from '../../../domain/records/accessControl';
import { useTranslation } from '../../../i18n/i18n';
import type { Dispatched } from '../../../operations/operation';
import { fetchFwUpdateAvailability } from '../../firmware/firmwares.thunks';
import { vykaActions, vykaAsync, vykaSelectors } from '../data';
import { quietly, useChange } from '../shared/useChange';
import { kindOf } from './moduleKinds';
import { withSlot } from './slots/slots';
import { emptyMessage } from './welcomePages';

/** Runs when a change has ended, whatever its outcome. */
type Done = () => void;

export const useModuleById = (moduleId?: number) =>
  useAppSelector((state) => (moduleId === undefined ? undefined : vykaSelectors.module.getModuleById(state, moduleId)));

/** The modules of a gateway's panel, and every change of them. A change reaches the panel with its next programming. */
export const useModule = ({ deviceId: gatewayId, moduleId }: { deviceId: number; moduleId?: number }) => {
  const { t } = useTranslation();
  const dispatch = useThunkDispatch();
  const change = useChange();
  const module = useModuleById(moduleId);
  const type = module?.type ?? VykModuleType.VYK_MODULE_TYPE_UNKNOWN;
  const versionUpdate = useAppSelector(vykaSelectors.versionUpdate.getVersionUpdateList);

  const fetchList = () => dispatch(vykaAsync.fetchModules({ gatewayId }));

  /** A change has succeeded even when the modules cannot be fetched after it. */
  const run = async (operation: Dispatched, done?: Done, onListStale?: () => void) => {
    await change(async () => {
      await operation.unwrap();
      await quietly(fetchList)(onListStale);
    });
    done?.();
  };

  const edit = (id: number, body: VykaModuleChange, done?: Done, onListStale?: () => void) =>
    run(dispatch(vykaAsync.editModule({ gatewayId, moduleId: id, body })), done, onListStale);

  // Each change sends all slots, pages or settings. Based on an old module, the next change would undo this one.
  const editConfig = (id: number, config: Partial<VykaModuleConfig>, done?: Done) =>
    edit(id, { config }, done, () => dispatch(vykaActions.keepModuleConfig({ gatewayId, moduleId: id, config })));

  return {
    loader: useAppSelector(vykaSelectors.module.getModuleLoader),
    moduleList: useAppSelector(vykaSelectors.module.getModuleList),
    configs: useAppSelector(vykaSelectors.module.getModuleConfig),
    moduleConfig: useAppSelector((state) => vykaSelectors.module.getModuleConfigByType(state, type)),
    module,
    versionUpdate,

    fetchModules: quietly(fetchList),
    fetchFwVersion: quietly(() => dispatch(fetchFwUpdateAvailability({ deviceId: gatewayId }))),

    onOrderChange: (id: number, position: number, done?: Done) => edit(id, { position }, done),
    onEditName: (id: number, name: string, done?: Done) => edit(id, { name }, done),
    onEditSettings: editConfig,
    onChangeLayout: (id: number, Layout: number, done?: Done) => editConfig(id, { Layout }, done),
    onEditMessage: (id: number, WelcomeMsg: string[], done?: Done) => editConfig(id, { WelcomeMsg }, done),
    onDeleteAllPage: (id: number, done?: Done) => editConfig(id, { WelcomeMsg: emptyMessage() }, done),
    /** Empties the slot when no unit is given. */
    onEditButton: (id: number, index: number, unitId?: string, done?: Done) =>
      module
        ? editConfig(id, { Buttons: withSlot(module, index, unitId) }, done)
        : // Without the module in the store its other slots are unknown, and the list that is sent would empty them.
          run({ unwrap: () => Promise.reject({ message: 'NO DATA' }) }, done),
    onAddModule: (added: VykModuleType, done?: Done) =>
      run(dispatch(vykaAsync.addModule({ gatewayId, type: added })), done),
    deleteModule: (id: number, done?: Done) => run(dispatch(vykaAsync.deleteModule({ gatewayId, moduleId: id })), done),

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

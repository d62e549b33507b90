import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import type { VykModuleType } from '../../../domain/enumerations/accessControl';
import { vykaSelectors } from '../data';
import { useCurrentList, useShownList } from '../shared/useCurrentList';
import { addableCount } from './moduleKinds';
import { useAddModuleConfig } from './useAddModuleConfig';
import { useModule } from './useModule';

/** Adds modules to a panel as long as there is room for them. */
export const useAddModule = (deviceId: number) => {
  const { getState } = useAppStore();
  const makeCurrent = useCurrentList();
  const { moduleList, onAddModule } = useModule({ deviceId });
  const { moduleData, confirmDrawer } = useAddModuleConfig();
  const areModulesKnown = useAppSelector(({ vyka }) => !!vyka.module.isCurrent);
  useShownList('module');

  return {
    moduleData,
    present: areModulesKnown ? moduleList : undefined,
    add: async (type: VykModuleType) => {
      if (!(await makeCurrent('module'))) return;
      const present = vykaSelectors.module.getModuleList(getState());
      if (addableCount(type, present) > 0) confirmDrawer(() => onAddModule(type));
    },
  };
};

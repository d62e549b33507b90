import { VykModuleType } from '../../../domain/enumerations/accessControl';
import type { VykaModule } from '../../../domain/records/accessControl';
import type { TranslationKey } from '../../../i18n/resources';
import { VykModuleWeight } from '../data/vyka.constants';

const { VYK_MODULE_TYPE_MAIN, VYK_MODULE_TYPE_UNKNOWN, VYK_MODULE_TYPE_VYK8C } = VykModuleType;

type ModuleKind = { type: VykModuleType; name: TranslationKey; iconName: string };

/** The modules that can be added, in the order in which the app offers them */
export const ADD_ON_KINDS: ModuleKind[] = [
  { type: VYK_MODULE_TYPE_VYK8C, name: 'VYKA_MODULE.NAME_VYK8C', iconName: 'buttons-module' },
  { type: VykModuleType.VYK_MODULE_TYPE_VYKDY, name: 'VYKA_MODULE.NAME_VYKDY', iconName: 'display-module' },
  { type: VykModuleType.VYK_MODULE_TYPE_VYKKB, name: 'VYKA_MODULE.NAME_VYKKB', iconName: 'keyboard' },
  { type: VykModuleType.VYK_MODULE_TYPE_VYKRFID, name: 'VYKA_MODULE.NAME_VYKRFID', iconName: 'rfid-module' },
  { type: VykModuleType.VYK_MODULE_TYPE_VYKBFVS, name: 'VYKA_MODULE.NAME_VYKBFVS', iconName: 'hearing-module' },
  { type: VykModuleType.VYK_MODULE_TYPE_VYKMI, name: 'VYKA_MODULE.NAME_VYKMI', iconName: 'info-module' },
];

export const MAIN_KIND: ModuleKind = {
  type: VYK_MODULE_TYPE_MAIN,
  name: 'VYKA_MODULE.NAME_MAIN',
  iconName: 'main-module',
};

/** Undefined for a type that the app does not know. */
export const kindOf = (module?: VykaModule) => [MAIN_KIND, ...ADD_ON_KINDS].find(({ type }) => type === module?.type);

export const isMainModule = (module?: VykaModule) => module?.type === VYK_MODULE_TYPE_MAIN;

/** The room that a panel has for modules, in the units of `VykModuleWeight` */
const SLOT_BUDGET = 12;

/** A type that the app does not know counts as 0. */
const weightOf = (type: VykModuleType) => VykModuleWeight[VykModuleType[type] as keyof typeof VykModuleType] ?? 0;

/** How many more modules of a type the panel takes. Only buttons modules may be there more than once. */
export const addableCount = (type: VykModuleType, present: Pick<VykaModule, 'type'>[]) => {
  const used = present.reduce((sum, module) => sum + weightOf(module.type), 0);
  const fit = Math.max(0, Math.floor((SLOT_BUDGET - used) / weightOf(type)));
  if (type === VYK_MODULE_TYPE_VYK8C || type === VYK_MODULE_TYPE_UNKNOWN) return fit;
  return present.some((module) => module.type === type) ? 0 : Math.min(fit, 1);
};

/*
 * Gathers the operations of the modules in this folder into the single object
 * `installationsAsync`, from which callers and tests pick them by name. `deleteLocalDeviceFn` is
 * exported beside it, as a plain function that takes a context and is not dispatched.
 */
import * as automationCommands from './automationCommands';
import * as automationPassword from './automationPassword';
import * as automations from './automations';
import * as boardRestore from './boardRestore';
import * as boardUserGroups from './boardUserGroups';
import * as boardUserReading from './boardUserReading';
import * as boardUsers from './boardUsers';
import * as connectedAutomations from './connectedAutomations';
import * as contacts from './contacts';
import * as devices from './devices';
import * as gateways from './gateways';
import * as installations from './installations';
import * as localBackups from './localBackups';
import * as localInstallations from './localInstallations';
import * as people from './people';
import * as referenceData from './referenceData';
import * as scenarios from './scenarios';
import * as sharing from './sharing';
import * as tasks from './tasks';

export { deleteLocalDeviceFn } from './deleteLocalDevice';

/**
 * Every runtime export of these modules ends up here, helpers and constants included. Names must
 * differ between the modules: if two export the same one, the later spread silently wins.
 */
export const installationsAsync = {
  ...installations,
  ...localInstallations,
  ...localBackups,
  ...gateways,
  ...devices,
  ...people,
  ...contacts,
  ...sharing,
  ...automations,
  ...automationCommands,
  ...automationPassword,
  ...connectedAutomations,
  ...boardUserReading,
  ...boardUsers,
  ...boardUserGroups,
  ...boardRestore,
  ...referenceData,
  ...tasks,
  ...scenarios,
};

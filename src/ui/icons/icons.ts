/*
 * Merges the groups of drawings into one record. If two groups share a name, the later spread
 * wins.
 */
import { accessControl } from './drawings/accessControl';
import { automations } from './drawings/automations';
import { connection } from './drawings/connection';
import { controls } from './drawings/controls';
import { functions } from './drawings/functions';
import { gateways } from './drawings/gateways';
import { marks } from './drawings/marks';
import { people } from './drawings/people';
import { signal } from './drawings/signal';
import { status } from './drawings/status';
import type { Drawing } from './shapes';

/**
 * `signal()` uses its default level of 4, so all bars are opaque.
 */
export const ICONS = {
  ...controls,
  ...marks,
  ...status,
  ...people,
  ...connection,
  ...gateways,
  ...automations,
  ...functions,
  ...accessControl,
  signal: signal(),
} satisfies Record<string, Drawing>;

/**
 * Shares its name with the record, so one export carries both value and type.
 */
export type ICONS = keyof typeof ICONS;

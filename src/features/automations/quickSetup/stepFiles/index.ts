import type { QuickSetupFile } from '../quickSetupFile';

export const quickSetupJsons: Record<string, QuickSetupFile | undefined> = {};

export * as CustomTypes from './customTypes';
export * as JNDefines from './defines';
export { EntryPanel } from './models/EntryPanel';
export { JNServices } from './services/JNServices';
export type { JNResult, ProgressCallback } from './types';
export * as Utils from './utils';

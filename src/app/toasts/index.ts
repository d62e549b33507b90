export type { ErrorCode } from './errorTexts';
export {
  type Toast,
  ToastContext,
  ToastProvider,
  type ToastText,
  useCloseAllToasts,
  useCloseFailures,
  useToastProvider,
} from './ToastProvider';
export { useHelperToast } from './useHelperToast';
export { useServiceError } from './useServiceError';

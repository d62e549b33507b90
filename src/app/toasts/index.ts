export type { ErrorCode, ErrorText } from './errorTexts';
export { type Toast, ToastContext, ToastProvider, type ToastText, useToastProvider } from './ToastProvider';
export { useHelperToast } from './useHelperToast';
export { useServiceError } from './useServiceError';

export type { ErrorCode, ErrorText } from './errorTexts';
export { type Toast, ToastContext, ToastProvider, useToastProvider } from './ToastProvider';
export { useHelperToast } from './useHelperToast';
export { useServiceError } from './useServiceError';

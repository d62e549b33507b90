import { type ToastText, useHelperToast } from '../../../app/toasts';

/** The title only means that stopping has succeeded; the subtitle must say that the import or restore was stopped. */
export const useStoppedToast = () => {
  const { open } = useHelperToast();
  return (subtitle: ToastText) => open({ type: 'success', title: 'GLOBAL.GENERIC_SUCCESS_TOAST', subtitle });
};

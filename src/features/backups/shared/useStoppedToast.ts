import { type ToastText, useHelperToast } from '../../../app/toasts';

/** The stop has succeeded, the work has not: the title alone would read as if the automation had got everything. */
export const useStoppedToast = () => {
  const { open } = useHelperToast();
  return (subtitle: ToastText) => open({ type: 'success', title: 'GLOBAL.GENERIC_SUCCESS_TOAST', subtitle });
};

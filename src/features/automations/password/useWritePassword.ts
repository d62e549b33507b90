/*
 * Writes a change of a board's password and tells the user the outcome. One function covers
 * switching on, switching off and replacing, depending on which of the two passwords is passed.
 * The typed texts become numbers, the loader covers the request, and `onWritten` runs only after
 * success.
 */
import { useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { installationsAsync } from '../../../operations/installations';
import type { ThunkError } from '../../../operations/returnError';
import { useLoader, useOneAtATime } from '../../../ui';
import { getInstallationOfAutomation } from '../status/automationStatus.selectors';

/** The typed passwords. Without `passwordOld` the protection is switched on, without `passwordNew` off. */
type PasswordChange = { passwordOld?: string; passwordNew?: string };

// "0000" is the valid password 0, so only undefined means that there is none.
const numberOf = (password?: string) => (password === undefined ? undefined : Number(password));

export const useWritePassword = (automationId: number) => {
  const { dispatch, getState } = useAppStore();
  const { genericSuccessToast, genericErrorToast, openErrorToast } = useHelperToast();
  const { setLoader } = useLoader();
  const runAlone = useOneAtATime();

  return ({ passwordOld, passwordNew }: PasswordChange, onWritten: () => void) =>
    runAlone(async () => {
      // Read at the time of the call, not of the render, so a change of installation in between is
      // noticed.
      const siteId = getInstallationOfAutomation(getState(), automationId)?.id;
      if (siteId === undefined) return genericErrorToast();

      // A typed "0012" is sent as 12, and a password that was left out stays undefined.
      const change = { siteId, automationId, passwordOld: numberOf(passwordOld), passwordNew: numberOf(passwordNew) };
      setLoader(true);
      try {
        // `unwrap` turns a rejected thunk into an exception. Without it the success toast and
        // `onWritten` would follow a failure too.
        await dispatch(installationsAsync.writeAutomationPassword(change)).unwrap();
        genericSuccessToast();
        onWritten();
      } catch (failure) {
        const { code, message } = failure as ThunkError;
        // A wrong password is reported as not executed, with code 0.
        if (code !== 0) openErrorToast(code, message);
        else if (passwordOld === undefined) genericErrorToast();
        else openErrorToast(code, message, undefined, 'EDIT_AUTOMATION_PASSWORD.NOT_MATCH');
      }
      setLoader(false);
    });
};

import { useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useAwaitedOperation } from '../../../app/toasts/useAwaitedOperation';
import { installationsAsync } from '../../../operations/installations';
import { getInstallationOfAutomation } from '../status/automationStatus.selectors';
import { useOneAtATime } from '../useOneAtATime';

/** As typed. Without an old one the protection goes on, without a new one it goes off. */
type PasswordChange = { passwordOld?: string; passwordNew?: string };

// "0000" is the number 0, and a password like any other.
const numberOf = (password?: string) => (password === undefined ? undefined : Number(password));

export const useWritePassword = (automationId: number) => {
  const { dispatch, getState } = useAppStore();
  const { genericSuccessToast, genericErrorToast } = useHelperToast();
  const awaitOperation = useAwaitedOperation();
  const runAlone = useOneAtATime();

  return ({ passwordOld, passwordNew }: PasswordChange, onWritten: () => void) =>
    runAlone(async () => {
      const siteId = getInstallationOfAutomation(getState(), automationId)?.id;
      if (siteId === undefined) return genericErrorToast();

      const change = { siteId, automationId, passwordOld: numberOf(passwordOld), passwordNew: numberOf(passwordNew) };
      await awaitOperation(dispatch(installationsAsync.writeAutomationPassword(change)), () => {
        genericSuccessToast();
        onWritten();
      });
    });
};

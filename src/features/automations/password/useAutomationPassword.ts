import { useAppStore } from '../../../app/storeHooks';
import type { AutomationPasswordCheck } from '../../../domain/records/devices';
import { installationsAsync } from '../../../operations/installations';
import { debug } from '../../../platform/logger';
import { getInstallationOfAutomation, isInLocalInstallation } from '../status/automationStatus.selectors';

const file = 'automation-password.hook';

/** A board on site sends its password; the cloud only tells whether a typed one is right. */
export type AutomationPasswordReadResult = {
  localResponse?: { Data?: { Enabled?: boolean; Password?: number | null } | null };
  connectedResponse?: AutomationPasswordCheck;
};

/** Reads whether a board is protected by a password, and checks a typed one. */
export const useAutomationPassword = (automationId: number) => {
  const { dispatch, getState } = useAppStore();

  const readPassword = async (typed?: string): Promise<AutomationPasswordReadResult | undefined> => {
    const installation = getInstallationOfAutomation(getState(), automationId);
    if (!installation) return undefined;
    try {
      const board = { siteId: installation.id, automationId };
      return await dispatch(installationsAsync.readAutomationPassword({ ...board, password: typed })).unwrap();
    } catch (failure) {
      debug({ file, functionName: 'readPassword' }, failure);
      return undefined;
    }
  };

  /** Always true in a local installation, where the drawer has already compared the password. */
  const tryPasswordForDevice = async (typed: string) => {
    const isRight =
      isInLocalInstallation(getState(), automationId) || !!(await readPassword(typed))?.connectedResponse?.valid;
    if (!isRight) debug({ file, functionName: 'tryPasswordForDevice', message: 'The password was not accepted' });
    return isRight;
  };

  return { readPassword, tryPasswordForDevice };
};

import { useEffect, useEffectEvent, useState } from 'react';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { useTellFailure } from '../../../app/toasts/useTellFailure';
import { AutomationFeaturesEnum } from '../../../domain/enumerations/automations';
import { installationsSelectors } from '../../../domain/installations';
import type { AutomationFeature, AutomationPasswordCheck } from '../../../domain/records/devices';
import { installationsAsync } from '../../../operations/installations';
import { debug } from '../../../platform/logger';
import { getInstallationOfAutomation, isInLocalInstallation } from '../status/automationStatus.selectors';
import { leadingZeros } from './boardPassword';

const file = 'automation-password.hook';

/** The board itself tells its password; the cloud only checks one. */
export type AutomationPasswordReadResult = {
  localResponse?: { Data?: { Enabled?: boolean; Password?: number | null } | null };
  connectedResponse?: AutomationPasswordCheck;
};

/** Whether a board asks for a password, and whether this screen's user has given it. */
export const useAutomationPassword = (automationId: number, isReadForbidden = false, needToReadPassword = false) => {
  const { dispatch, getState } = useAppStore();
  const tellFailure = useTellFailure();
  const features = useAppSelector((state) => installationsSelectors.getAutomationFeatures(state, automationId));
  const passwordVerifyInProgress = useAppSelector(installationsSelectors.getReadWriteAutomationPasswordLoader);
  const passwordVerifyError = useAppSelector(installationsSelectors.getReadWriteAutomationPasswordError);
  const [hasPassword, setHasPassword] = useState(needToReadPassword ? undefined : false);
  const [password, setPassword] = useState<string>();
  const [passwordUnlocked, setUnlocked] = useState(!needToReadPassword);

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

  const passwordVerify = async () => {
    const { localResponse, connectedResponse } = (await readPassword()) ?? {};
    if (connectedResponse) {
      const isProtected = !!connectedResponse.enabled && !!connectedResponse.supported;
      setHasPassword(isProtected);
      if (!isProtected || connectedResponse.valid) setUnlocked(true);
    } else if (localResponse?.Data) {
      const { Enabled, Password } = localResponse.Data;
      setHasPassword(!!Enabled);
      setPassword(leadingZeros(Password, installationsSelectors.getAutomationPasswordSize(getState(), automationId)));
      if (!Enabled) setUnlocked(true);
    } else {
      debug({ file, functionName: 'passwordVerify', message: 'No usable answer' });
      // The screen stays locked: say why.
      tellFailure(installationsSelectors.getReadWriteAutomationPasswordError(getState()));
    }
  };

  const check = useEffectEvent((offered?: AutomationFeature[]) => {
    if (!needToReadPassword || offered?.every(({ name }) => name !== AutomationFeaturesEnum.PASSWORD)) {
      setHasPassword(false);
      setUnlocked(true);
    } else if (offered && hasPassword === undefined && !passwordVerifyInProgress && !isReadForbidden) passwordVerify();
  });
  useEffect(() => check(features), [features]);

  /** In a local installation the drawer has compared the password before it asks here. */
  const tryPasswordForDevice = async (typed: string) => {
    const isRight =
      isInLocalInstallation(getState(), automationId) || !!(await readPassword(typed))?.connectedResponse?.valid;
    if (!isRight) debug({ file, functionName: 'tryPasswordForDevice', message: 'The password was not accepted' });
    setUnlocked(isRight);
    return isRight;
  };

  return {
    hasPassword,
    password,
    passwordUnlocked,
    readPassword,
    tryPasswordForDevice,
    passwordVerifyInProgress,
    passwordVerifyError,
  };
};

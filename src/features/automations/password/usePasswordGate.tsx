import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { useCloseFailures, useHelperToast } from '../../../app/toasts';
import { useTellFailure } from '../../../app/toasts/useTellFailure';
import { AutomationFeaturesEnum } from '../../../domain/enumerations/automations';
import { GatewayModelID } from '../../../domain/enumerations/devices';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import type { AutomationFeature } from '../../../domain/records/devices';
import { useTranslation } from '../../../i18n/i18n';
import { installationsAsync } from '../../../operations/installations';
import { debug } from '../../../platform/logger';
import { BOTTOM_SHEET_ID, useBottomSheet, useIsOpen, usePolling } from '../../../ui';
import { isInLocalInstallation } from '../status/automationStatus.selectors';
import { leadingZeros } from './boardPassword';
import { InsertPassword } from './InsertPassword';
import { useAutomationPassword } from './useAutomationPassword';

const RETRY_INTERVAL = 5000;

/**
 * Locks a screen of an automation until the user enters the board's password in a drawer that cannot be dismissed. The
 * automation's other screens do not ask again. In read-only mode nothing is locked.
 */
export const usePasswordGate = (automationId: number, onCancel: () => void) => {
  const { t } = useTranslation();
  const { dispatch, getState } = useAppStore();
  const sheet = useBottomSheet();
  const { genericSuccessToast } = useHelperToast();
  const tellFailure = useTellFailure();
  const closeFailures = useCloseFailures();
  const { readPassword, tryPasswordForDevice } = useAutomationPassword(automationId);
  const isLocal = useAppSelector((state) => isInLocalInstallation(state, automationId));
  const features = useAppSelector((state) => installationsSelectors.getAutomationFeatures(state, automationId));
  const isLocked = useAppSelector(
    (state) =>
      installationsSelectors.getUnlockedAutomationId(state) !== automationId &&
      !installationsSelectors.isReadOnlyMode(state) &&
      installationsSelectors.getDeviceById(state, automationId)?.modelId !== GatewayModelID.VIRTUAL_DEVICE,
  );
  /** Set once the board has reported that it is protected. Only a board on site sends its password. */
  const [protection, setProtection] = useState<{ password?: string }>();

  const isReading = useRef(false);
  const [hasFailed, setFailed] = useState(false);
  const isOpen = useIsOpen();

  const unlock = () => dispatch(installationsActions.setUnlockedAutomation(automationId));
  const endFailure = () => {
    if (!hasFailed) return;
    setFailed(false);
    closeFailures();
  };

  const checkProtection = useEffectEvent(async (offered: AutomationFeature[]) => {
    if (protection || isReading.current) return;
    if (offered.every(({ name }) => name !== AutomationFeaturesEnum.PASSWORD)) {
      endFailure();
      return unlock();
    }

    isReading.current = true;
    const { localResponse, connectedResponse } = (await readPassword()) ?? {};
    isReading.current = false;
    // By now another automation may be open and unlocked.
    if (!isOpen.current) return;
    if (connectedResponse || localResponse?.Data) endFailure();
    if (connectedResponse) {
      const { enabled, supported, valid } = connectedResponse;
      if (enabled && supported && !valid) setProtection({});
      else unlock();
    } else if (localResponse?.Data) {
      const { Enabled, Password } = localResponse.Data;
      const size = installationsSelectors.getAutomationPasswordSize(getState(), automationId);
      if (Enabled) setProtection({ password: leadingZeros(Password, size) });
      else unlock();
    } else {
      debug({ file: 'automation-password.hook', functionName: 'passwordVerify', message: 'No usable answer' });
      // The screen stays locked until a later check succeeds, so the user must see why.
      if (!hasFailed) tellFailure(installationsSelectors.getReadWriteAutomationPasswordError(getState()));
      setFailed(true);
    }
  });
  // Waits until no other drawer is open, such as the one for an automation that is offline or being restored.
  const isSheetFree = !sheet.isBottomSheetDrawerOpened;
  useEffect(() => {
    if (isLocked && features && isSheetFree) checkProtection(features);
  }, [features, isLocked, isSheetFree]);
  /** Only the features tell whether the board can have a password. The screen fetches them first, and tells a failure. */
  const fetchMissingFeatures = () => {
    if (installationsSelectors.getAutomationFeaturesLoader(getState())) return;
    setFailed(true);
    dispatch(installationsAsync.fetchAutomationFeatures({ automationId, isLocalInstallation: isLocal }));
  };
  usePolling(
    () => {
      if (!features) fetchMissingFeatures();
      else if (hasFailed && isSheetFree) checkProtection(features);
    },
    isLocked ? RETRY_INTERVAL : undefined,
  );

  const ask = useEffectEvent(() =>
    sheet.open({
      id: BOTTOM_SHEET_ID.INSERT_PASSOWRD,
      locked: true,
      title: t('AUTOMATION_DETAILS.DRAWER_TITLE'),
      content: (
        <InsertPassword
          deviceId={automationId}
          isLocal={isLocal}
          localPasswordOnDevice={protection?.password}
          tryPasswordForDevice={tryPasswordForDevice}
          textButton={t('GLOBAL.ACCESS')}
          onPasswordOK={() => {
            unlock();
            genericSuccessToast();
          }}
          secondButtonPress={onCancel}
        />
      ),
    }),
  );
  const withdraw = useEffectEvent(() => {
    if (sheet.id === BOTTOM_SHEET_ID.INSERT_PASSOWRD) sheet.close();
  });

  const isToBeAsked = isLocked && !!protection && (!isLocal || protection.password !== undefined);
  // The locked drawer must close with its screen: the user cannot dismiss it.
  useEffect(() => (isToBeAsked ? () => withdraw() : undefined), [isToBeAsked]);
  // Asks again after another drawer has replaced this one.
  useEffect(() => {
    if (isToBeAsked && isSheetFree) ask();
  }, [isToBeAsked, isSheetFree]);

  /** `hasFailed`: the last check has failed, and is repeated. */
  return { isLocked, hasFailed: isLocked && hasFailed };
};

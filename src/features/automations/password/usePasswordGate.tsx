import { useEffect, useEffectEvent } from 'react';
import { useAppSelector } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useTranslation } from '../../../i18n/i18n';
import { BOTTOM_SHEET_ID, InsertPassword, useBottomSheet } from '../../../ui';
import { isInLocalInstallation } from '../status/automationStatus.selectors';
import type { useAutomationPassword } from './useAutomationPassword';

type BoardPassword = Pick<
  ReturnType<typeof useAutomationPassword>,
  'hasPassword' | 'password' | 'passwordUnlocked' | 'tryPasswordForDevice'
>;

/**
 * Asks for the board's password in a drawer that cannot be dismissed. While `isHeldBack` the sheet belongs to another
 * drawer; the question comes back after it.
 */
export const usePasswordGate = (
  automationId: number,
  { hasPassword, password, passwordUnlocked, tryPasswordForDevice }: BoardPassword,
  { onCancel, isHeldBack }: { onCancel: () => void; isHeldBack: boolean },
) => {
  const { t } = useTranslation();
  const sheet = useBottomSheet();
  const { genericSuccessToast } = useHelperToast();
  const isLocal = useAppSelector((state) => isInLocalInstallation(state, automationId));

  // What waits for the password may have taken the sheet already.
  const closeQuestion = () => {
    if (sheet.id === BOTTOM_SHEET_ID.INSERT_PASSOWRD) sheet.close();
  };

  const ask = useEffectEvent(() =>
    sheet.open({
      id: BOTTOM_SHEET_ID.INSERT_PASSOWRD,
      locked: true,
      title: t('AUTOMATION_DETAILS.DRAWER_TITLE'),
      content: (
        <InsertPassword
          deviceId={automationId}
          isLocal={isLocal}
          localPasswordOnDevice={password}
          tryPasswordForDevice={tryPasswordForDevice}
          textButton={t('GLOBAL.ACCESS')}
          onPasswordOK={() => {
            closeQuestion();
            genericSuccessToast();
          }}
          secondButtonPress={onCancel}
        />
      ),
    }),
  );

  const withdraw = useEffectEvent(closeQuestion);

  const isToBeAsked = !!hasPassword && !passwordUnlocked && (!isLocal || password !== undefined) && !isHeldBack;
  useEffect(() => {
    if (!isToBeAsked) return;
    ask();
    // Nobody could dismiss the drawer once its screen is gone.
    return () => withdraw();
  }, [isToBeAsked]);
};

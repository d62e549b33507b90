/*
 * Takes a typed password, has the caller check it, and reports the result through callbacks. In a
 * local installation the text is also compared while it is typed, and the button stays disabled
 * until it matches. Elsewhere an error shows after a refused attempt. A confirmation runs the
 * start callback first, then the check, then the callback for success or refusal.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../../app/storeHooks';
import { installationsSelectors } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonIconText, ButtonLink, Inputs, InputTypes, MARGIN, PADDING, ScreenContainer } from '../../../ui';

export interface InsertPasswordProps {
  deviceId: number;
  /**
   * The board belongs to a local installation, so the app itself compares the password with `localPasswordOnDevice`.
   */
  isLocal?: boolean;
  /** The password as read from the board, with its leading zeros. */
  localPasswordOnDevice?: string;
  /**
   * Resolves to whether the password is accepted. It is also called in a local installation, after
   * the comparison made here.
   */
  tryPasswordForDevice: (password: string) => Promise<boolean>;
  onStartPasswordConfirm?: () => void;
  onPasswordOK: (password: string) => void;
  onPasswordKO?: () => void;
  textButton?: string;
  /** Without it there is no cancel link. */
  secondButtonPress?: () => void;
}

/** Asks in the bottom sheet for the password of an automation's board. */
export const InsertPassword = memo(
  ({
    deviceId,
    isLocal = false,
    localPasswordOnDevice,
    tryPasswordForDevice,
    onStartPasswordConfirm,
    onPasswordOK,
    onPasswordKO,
    textButton,
    secondButtonPress,
  }: InsertPasswordProps) => {
    const { t } = useTranslation();
    const size = useAppSelector((state) => installationsSelectors.getAutomationPasswordSize(state, deviceId));
    const [password, setPassword] = useState('');
    const [isRefused, setRefused] = useState(false);

    // Compared as text, so "12" does not match "0012". While the local password is undefined,
    // nothing matches.
    const isOnBoard = password === localPasswordOnDevice;
    // Digits alone, from one up to `size` of them: with a size of 4, "123" passes and "12345" does
    // not.
    const isPossible = /^\d+$/.test(password) && password.length <= size;
    // An empty field is no error. In a local installation even a matching text is marked if it is
    // too long or has other characters, although the button looks just at the match.
    const isError = password !== '' && (isLocal ? !isOnBoard || !isPossible : isRefused);

    // A refusal applies to the text that was sent, so any change clears it.
    const type = (text: string) => {
      setRefused(false);
      setPassword(text);
    };

    const confirm = async () => {
      onStartPasswordConfirm?.();
      setRefused(false);
      // `password` is the text from the render in which the button was pressed, so typing during
      // the check does not alter what is reported.
      if (await tryPasswordForDevice(password)) return onPasswordOK(password);
      setRefused(true);
      onPasswordKO?.();
    };

    // Outside a local installation the button needs no more than some text, because the check
    // decides whether it is right.
    return (
      <ScreenContainer>
        <View style={styles.body}>
          <View style={styles.field}>
            <Inputs
              id="password"
              type={InputTypes.PASSWORD}
              placeholder={t('LOGIN.PLACEHOLDER_PASSWORD')}
              value={password}
              setValue={type}
              autoFocus
              isError={isError}
              showAlwaysSupportText={isError}
              showPasswordConditions={false}
              supportingText={t('EDIT_AUTOMATION_PASSWORD.NOT_MATCH')}
              supportTextIcon="close"
            />
          </View>
          <ButtonIconText disabled={password === '' || (isLocal && !isOnBoard)} onPress={confirm}>
            {textButton ?? t('GLOBAL.DISABLED')}
          </ButtonIconText>
          {secondButtonPress && (
            <ButtonLink variant="secondary" text={t('GLOBAL.CANCEL')} onPress={secondButtonPress} style={styles.link} />
          )}
        </View>
      </ScreenContainer>
    );
  },
);
// The component is an arrow function passed straight to `memo`, so it has no name of its own to
// show in developer tools.
InsertPassword.displayName = 'InsertPassword';

const styles = StyleSheet.create({
  body: { minHeight: 185, paddingHorizontal: PADDING.DEFAULT },
  field: { minHeight: 90, marginBottom: PADDING.DEFAULT },
  link: { alignSelf: 'center', marginTop: MARGIN.DEFAULT },
});

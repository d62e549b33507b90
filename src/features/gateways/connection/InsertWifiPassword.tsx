/*
 * Holds the typed password in local state and hands it to the caller only when the button is
 * pressed. The button stays disabled while the field is empty, so `onInsertPassword` gets at least
 * one character. Sending the password and closing the sheet are left to the caller.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonIconText, DrawerScroll, Inputs, InputTypes, PADDING } from '../../../ui';

/** Asks in the bottom sheet for the password of the Wi-Fi network that the gateway is to join. */
export const InsertWifiPassword = ({ onInsertPassword }: { onInsertPassword: (password: string) => void }) => {
  const { t } = useTranslation();
  // Starts empty on each mount, so a password typed for one network is not carried over to
  // another.
  const [password, setPassword] = useState('');

  return (
    <DrawerScroll contentContainerStyle={styles.body}>
      <Inputs
        id="wifi-password"
        type={InputTypes.PASSWORD}
        placeholder={t('LOGIN.PLACEHOLDER_PASSWORD')}
        isLogin
        autoFocus
        value={password}
        setValue={setPassword}
      />
      <ButtonIconText
        iconLeft="connect"
        disabled={!password}
        onPress={() => onInsertPassword(password)}
        style={styles.button}
      >
        {t('GLOBAL.CONNECT')}
      </ButtonIconText>
    </DrawerScroll>
  );
};

const styles = StyleSheet.create({
  body: { paddingHorizontal: PADDING.DEFAULT },
  button: { marginTop: 24 },
});

/*
 * Asks for confirmation before logging out, optionally with a notice above the buttons. The caller
 * supplies the texts and the link's action, while the logout itself comes from `useEndSession`.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonFooter, ButtonIconText, DrawerScroll, PADDING, Text } from '../../../ui';
import { useEndSession } from './useEndSession';

interface LogoutDrawerProps {
  /** Runs when the link is pressed. */
  closeAction: () => void;
  /**
   * Replaces the standard link text. Only an absent value falls back to it; an empty string would
   * be shown as it is.
   */
  linkText?: string;
  /**
   * Left out when absent or empty.
   */
  additionalInfo?: string;
}

export const LogoutDrawer = ({ closeAction, linkText, additionalInfo }: LogoutDrawerProps) => {
  const { t } = useTranslation();
  // `logOut` closes the bottom sheet by itself, which is why the button does not call
  // `closeAction`. That callback must therefore not hold work the logout depends on.
  const { logOut } = useEndSession();

  return (
    <DrawerScroll>
      <View style={styles.texts}>
        <Text type="TEXT_H4" role="heading" customStyle={styles.title}>
          {t('LOGOUT_DRAWER.TITLE')}
        </Text>
        {!!additionalInfo && (
          <Text type="TEXT_L9" customStyle={styles.info}>
            {additionalInfo}
          </Text>
        )}
      </View>
      <ButtonFooter link={{ text: linkText ?? t('LOGOUT_DRAWER.LINK'), onPress: closeAction }}>
        <ButtonIconText iconLeft="logout" onPress={logOut}>
          {t('LOGOUT_DRAWER.BUTTON')}
        </ButtonIconText>
      </ButtonFooter>
    </DrawerScroll>
  );
};

const styles = StyleSheet.create({
  texts: { gap: PADDING.DEFAULT, marginBottom: 32 },
  title: { paddingHorizontal: 70, textAlign: 'center' },
  info: { paddingHorizontal: PADDING.DEFAULT, textAlign: 'center' },
});

/*
 * Explains what removing the account means, asks for the password and starts the removal. The
 * typed password stays in this component's state until the press hands it, with `closeAction`, to
 * `removeAccount`, which runs the request and reports the result in a toast.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonIconText, DrawerScroll, Inputs, InputTypes, PADDING, Text } from '../../../ui';
import { useEndSession } from './useEndSession';

/**
 * Gives the texts one common look. A nested Text inside it flows on in the same line, which the
 * underlined part relies on.
 */
const Paragraph = ({ children }: { children: ReactNode }) => (
  <Text type="TEXT_L11" customStyle={styles.paragraph}>
    {children}
  </Text>
);

/** `closeAction` runs when the attempt has ended, whatever the outcome. */
export const RemoveAccountDrawer = ({ closeAction }: { closeAction: () => void }) => {
  const { t } = useTranslation();
  // `removeAccount` calls its second argument after the request, on rejection as on success, and
  // only then hides the loader. A wrong password thus closes the drawer too, and the user has to
  // open it again.
  const { removeAccount } = useEndSession();
  // Starts empty, which keeps the button disabled; one typed character enables it. There is no
  // further check here, so it is the request that finds out whether the password is right.
  const [password, setPassword] = useState('');

  // The explicit `{' '}` is needed because JSX drops the line break between the two texts, and
  // they would otherwise run together.
  return (
    <DrawerScroll showsVerticalScrollIndicator={false}>
      <View style={styles.body}>
        <Text type="TEXT_H4" role="heading">
          {t('REMOVE_ACCOUNT_DRAWER.TITLE')}
        </Text>
        <Paragraph>
          {t('REMOVE_ACCOUNT_DRAWER.BODY_1')}{' '}
          <Text type="TEXT_L11" customStyle={styles.underlined}>
            {t('REMOVE_ACCOUNT_DRAWER.BODY_2')}
          </Text>
        </Paragraph>
        <View>
          <Paragraph>{t('REMOVE_ACCOUNT_DRAWER.BODY_3')}</Paragraph>
          <Paragraph>• {t('REMOVE_ACCOUNT_DRAWER.BODY_ITEM_1')}</Paragraph>
          <Paragraph>• {t('REMOVE_ACCOUNT_DRAWER.BODY_ITEM_2')}</Paragraph>
          <Paragraph>• {t('REMOVE_ACCOUNT_DRAWER.BODY_ITEM_3')}</Paragraph>
        </View>
        <Paragraph>{t('REMOVE_ACCOUNT_DRAWER.BODY_4')}</Paragraph>
        <Paragraph>{t('REMOVE_ACCOUNT_DRAWER.BODY_5')}</Paragraph>
        <Paragraph>{t('REMOVE_ACCOUNT_DRAWER.BODY_6')}</Paragraph>
        <Inputs
          id="password"
          type={InputTypes.PASSWORD}
          placeholder={t('LOGIN.PLACEHOLDER_PASSWORD')}
          value={password}
          setValue={setPassword}
        />
        <ButtonIconText iconLeft="delete" disabled={!password} onPress={() => removeAccount(password, closeAction)}>
          {t('REMOVE_ACCOUNT_DRAWER.BUTTON')}
        </ButtonIconText>
      </View>
    </DrawerScroll>
  );
};

const styles = StyleSheet.create({
  body: { gap: 12, paddingHorizontal: PADDING.DEFAULT },
  paragraph: { textAlign: 'justify' },
  underlined: { textDecorationLine: 'underline' },
});

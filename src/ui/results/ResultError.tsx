/*
 * Builds the error form of the result page. The props it doesn't use itself go on to `ResultPage`,
 * while the status and the footer are set after them and therefore win. The help block, the footer
 * and the close button each appear only if their props ask for them.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../i18n/i18n';
import { ButtonIcon } from '../buttons/ButtonIcon';
import { ButtonLink } from '../buttons/ButtonLink';
import { Text } from '../texts/Text';
import { PADDING } from '../theme';
import { ResultPage, type ResultPageProps } from './ResultPage';

export interface ResultErrorProps extends ResultPageProps {
  footerText?: string;
  /**
   * Has an effect only together with `hasBottomLink`.
   */
  textLink?: string;
  /** Called when the link is pressed. Without it there is no link. */
  hasBottomLink?: () => void;
  /** Shows a link to the support. */
  helper?: boolean;
  /**
   * Required even if `helper` is false, although only the support link calls it.
   */
  onSupportPress: () => void;
  /**
   * Without it there is no close button.
   */
  onPressBack?: () => void;
}

export const ResultError = ({
  footerText,
  textLink,
  hasBottomLink,
  helper = true,
  onSupportPress,
  onPressBack,
  ...page
}: ResultErrorProps) => {
  const { t } = useTranslation();
  // Needs both the text and the handler. Otherwise it is falsy, and with no `footerText` either,
  // the whole footer is dropped instead of leaving an empty row.
  const link = textLink && hasBottomLink && <ButtonLink darkTheme text={textLink} onPress={hasBottomLink} />;

  return (
    <ResultPage
      {...page}
      status="error"
      footer={
        (footerText || link) && (
          <View style={styles.footer}>
            {footerText && <Text type="TEXT_L9">{footerText}</Text>}
            {link}
          </View>
        )
      }
    >
      {helper && (
        <View style={styles.help}>
          <Text type="TEXT_L9">{t('CONFIGURATION_DEVICE.CHOOSE_CONNECTION.FOOTER_HELP')}</Text>
          <ButtonLink
            darkTheme
            text={t('CONFIGURATION_DEVICE.CHOOSE_CONNECTION.FOOTER_ASSISTANCE')}
            onPress={onSupportPress}
          />
        </View>
      )}
      {onPressBack && <ButtonIcon iconName="close" variant="secondary" onPress={onPressBack} style={styles.close} />}
    </ResultPage>
  );
};

/**
 * The footer wraps, so a link that doesn't fit beside the text moves below it. The close button is
 * positioned absolutely and takes no room from the content.
 */
const styles = StyleSheet.create({
  footer: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: PADDING.SMALL / 2 },
  help: { alignItems: 'center', marginTop: PADDING.DEFAULT },
  close: { position: 'absolute', top: PADDING.SMALL, right: PADDING.SMALL },
});

/*
 * Combines a SimpleHeader with a step progress bar below it, and turns simple flags into the props
 * that SimpleHeader expects.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useTranslation } from '../../i18n/i18n';
import type { TranslationKey } from '../../i18n/resources';
import { StepProgressBar } from '../progress/StepProgressBar';
import { PADDING } from '../theme';
import { SimpleHeader } from './SimpleHeader';

interface ProgressHeaderProps extends Pick<ViewProps, 'style'> {
  title?: string;
  step?: number;
  totalStep?: number;
  hasBackButton?: boolean;
  /**
   * The default is an empty function, not undefined, because SimpleHeader draws its arrow only
   * when it gets a handler. Use hasBackButton to hide the arrow.
   */
  onPressBack?: () => void;
  hasAbortButton?: boolean;
  onPressAbort?: () => void;
  /**
   * Both a missing key and '' fall back to GLOBAL.CANCEL. With hasAbortButton false the text isn't
   * used, as the header gets an empty list of right items.
   */
  abortText?: TranslationKey | '';
  darkTheme?: boolean;
}

/** The header of a screen that is one step of several. */
export const ProgressHeader = ({
  title,
  step,
  totalStep,
  hasBackButton = true,
  onPressBack = () => {},
  hasAbortButton = true,
  onPressAbort,
  abortText,
  darkTheme = false,
  style,
}: ProgressHeaderProps) => {
  const { t } = useTranslation();

  return (
    <View>
      <SimpleHeader
        title={title}
        titleLines={1}
        isTransparent={darkTheme}
        onBackPress={hasBackButton ? onPressBack : undefined}
        rightItems={hasAbortButton ? { text: t(abortText || 'GLOBAL.CANCEL'), onRightButtonPress: onPressAbort } : []}
        style={style}
      />
      <StepProgressBar currentStep={step} totalSteps={totalStep} style={styles.bar} />
    </View>
  );
};
ProgressHeader.displayName = 'ProgressHeader';

const styles = StyleSheet.create({
  bar: { marginTop: 12, marginHorizontal: PADDING.DEFAULT },
});

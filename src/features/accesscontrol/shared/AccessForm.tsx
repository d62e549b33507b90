import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import {
  ButtonText,
  COLORS,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  Inputs,
  type InputsProps,
  MARGIN,
  PADDING,
  ScreenContainer,
  SimpleHeader,
  Text,
} from '../../../ui';

interface AccessFormProps {
  title: string;
  /** Replaces the header with the title. */
  header?: ReactNode;
  /** By default it goes back. */
  onBack?: () => void;
  /** Opens the menu. Without `onMore` the header has no menu button. */
  onMore?: () => void;
  /** "Save" by default */
  buttonText?: string;
  canSave: boolean;
  onSave: () => void;
  /**
   * For a form that can grow at its end. It then scrolls to the new content: always when true, only after the user has
   * scrolled the form when false, and never when undefined.
   */
  followsGrowth?: boolean;
  children: ReactNode;
}

/** The frame of every form of an access-control gateway. */
export const AccessForm = ({
  title,
  header,
  onBack,
  onMore,
  buttonText,
  canSave,
  onSave,
  followsGrowth,
  children,
}: AccessFormProps) => {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const [hasScrolled, setScrolled] = useState(false);

  return (
    <ScreenContainer
      header={
        header ?? (
          <SimpleHeader
            title={title}
            onBackPress={onBack ?? goBack}
            rightItems={onMore && { icon: 'more', onRightButtonPress: onMore }}
          />
        )
      }
      onScroll={followsGrowth === false ? () => setScrolled(true) : undefined}
      disableScrollToEndOnSizeChange={!followsGrowth && !hasScrolled}
      stickyFooterNotInScrollable
      stickyFooter={
        <ButtonText disabled={!canSave} onPress={() => onSave()} style={DEFAULT_BUTTON_STICKY_VIEW_STYLE}>
          {buttonText ?? t('GLOBAL.SAVE')}
        </ButtonText>
      }
    >
      <View style={styles.form}>{children}</View>
    </ScreenContainer>
  );
};

interface FormSectionProps extends ViewProps {
  title: string;
  /** Shown to the right of the title */
  beside?: ReactNode;
}

export const FormSection = ({ title, beside, style, children, ...others }: FormSectionProps) => (
  <View {...others} style={[styles.section, style]}>
    <View style={styles.heading}>
      <Text type="TEXT_L6" role="heading" customStyle={styles.title}>
        {title}
      </Text>
      {beside}
    </View>
    {children}
  </View>
);

interface CheckedInputProps extends InputsProps {
  value: string;
  isValid: boolean;
}

/** A text field that shows its error already while the user types, but not while the field is empty. */
export const CheckedInput = ({ isValid, showSupportingText, ...input }: CheckedInputProps) => {
  const isError = !!input.value && !isValid;
  return (
    <Inputs {...input} isError={isError} showErrorWhenFocusToo showSupportingText={showSupportingText || isError} />
  );
};

export const FormError = ({ children }: { children: string }) => (
  <Text type="TEXT_L11" role="alert" customStyle={styles.error}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  form: { gap: 28, padding: PADDING.DEFAULT },
  section: { gap: 12 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: MARGIN.SMALL },
  title: { flexGrow: 1, flexShrink: 1 },
  error: { color: COLORS.RED_DARK },
});

/*
 * Renders the text under a field in one of two layouts: a list of password conditions, or a single
 * line with an optional mismatch message. The list tests the current `value` on each render, so
 * its rows follow the typing. `hasConditions` picks the layout and also silences the iOS
 * announcement while the list is shown. The variant for the length condition reuses the same rows
 * with a list of one.
 */
import { memo, useEffect } from 'react';
import { AccessibilityInfo, StyleSheet, View, type ViewProps } from 'react-native';
import { useTranslation } from '../../i18n/i18n';
import { IS_IOS } from '../../platform/phone';
import { Icon } from '../icons';
import { Text } from '../texts/Text';
import { COLORS, type Color, MARGIN } from '../theme';
import { InputTypes } from './inputTypes';
import { LENGTH_CONDITION, PASSWORD_CONDITIONS, type PasswordCondition } from './passwordConditions';

interface SupportingProps extends ViewProps {
  /** Type of the field above. */
  type?: InputTypes;
  color?: Color;
  text?: string;
  /** The field's value, which is checked against the password conditions. */
  value?: string;
}

interface InputSupportingTextProps extends SupportingProps {
  isLogin?: boolean;
  showPasswordConditions?: boolean;
  isError?: boolean;
  icon?: string;
}

const Line = ({ color, children }: { color?: Color; children?: string }) => (
  <Text type="TEXT_L11" customStyle={[styles.line, { color }]}>
    {children}
  </Text>
);

/**
 * Doesn't compare the passwords itself: it appears whenever the supporting text of a
 * `PASSWORD_CONFIRM` field is rendered. For other types the result is false, which React renders
 * as nothing.
 */
const MismatchLine = ({ type, color }: Pick<SupportingProps, 'type' | 'color'>) => {
  const { t } = useTranslation();
  return type === InputTypes.PASSWORD_CONFIRM && <Line color={color}>{t('CHANGE_PASSWORD.PASSWORDS_NOT_MATCH')}</Line>;
};

/**
 * For a password that is still empty. Having no icon makes the row draw a small dot instead.
 */
const NEUTRAL = { icon: undefined, color: COLORS.PRIMARY_DARK_BLUE_6 };
const PASSED = { icon: 'success-icon', color: COLORS.GREEN_DARK };
const FAILED = { icon: 'error-icon', color: COLORS.RED_DARK };

const ConditionRow = ({ text, isMet, password }: PasswordCondition & { password: string }) => {
  const { t } = useTranslation();
  // An empty password passes no condition, and `isMet` isn't called for it.
  const hasPassed = !!password && isMet(password);
  // Tests the password first, so that an untouched field looks neutral instead of showing every
  // condition as failed.
  const { icon, color } = password ? (hasPassed ? PASSED : FAILED) : NEUTRAL;

  return (
    <View accessible role="checkbox" aria-checked={hasPassed} aria-label={t(text)} style={styles.row}>
      {icon ? <Icon name={icon} size="statusSmall" color={color} /> : <View style={styles.dot} />}
      <Text type="TEXT_L11" numberOfLines={2} customStyle={[styles.line, { color }]}>
        {t(text)}
      </Text>
    </View>
  );
};

interface ConditionsProps {
  heading?: string;
  color?: Color;
  password?: string;
  conditions: PasswordCondition[];
}

/**
 * An empty `heading` also falls back to the translated one, because of `||`. The texts of the
 * conditions serve as keys, so they must differ within a list.
 */
const Conditions = ({ heading, color, password = '', conditions }: ConditionsProps) => {
  const { t } = useTranslation();
  return (
    <>
      <Line color={color}>{heading || t('SIGNUP.CREATE_ACCOUNT.PASSWORD_CONDITIONS_PLACEHOLDER')}</Line>
      {conditions.map((condition) => (
        <ConditionRow key={condition.text} {...condition} password={password} />
      ))}
    </>
  );
};

/** The text under a form field: help, an error, or the conditions that a new password meets so far. */
export const InputSupportingText = memo(
  ({
    type,
    color,
    text,
    value,
    isLogin = false,
    showPasswordConditions = true,
    isError = false,
    icon,
    style,
    ...others
  }: InputSupportingTextProps) => {
    const { t } = useTranslation();
    // When this is true, `text` isn't shown: a login gets the general login error, and other
    // password fields get the list. With `showPasswordConditions` off, a password field shows
    // `text` like any other type.
    const isOfPassword = type === InputTypes.PASSWORD && showPasswordConditions;
    const hasConditions = isOfPassword && !isLogin;
    const line = isOfPassword ? t('LOGIN.LOGIN_ERROR') : text;

    // iOS ignores the live region below, so the error is announced here.
    useEffect(() => {
      // `value` isn't a dependency, so typing on with the same error doesn't repeat the
      // announcement. A new line of text, or an error that returns, is announced again.
      if (IS_IOS && isError && !hasConditions && line) AccessibilityInfo.announceForAccessibility(line);
    }, [isError, hasConditions, line]);

    // Has to stay below the effect, since React needs the same hooks in each render.
    if (hasConditions)
      return (
        <View {...others} style={[styles.block, style]}>
          <Conditions color={color} password={value} conditions={PASSWORD_CONDITIONS} />
        </View>
      );
    // `others` follows `role` and `aria-live`, so a caller can replace them, while `style` is
    // added to the block's own.
    return (
      <View role={isError ? 'alert' : undefined} aria-live="polite" {...others} style={[styles.block, style]}>
        <View style={styles.row}>
          {!isOfPassword && <Icon name={icon} size="statusSmall" color={isError ? 'red' : 'green'} />}
          <Line color={color}>{line}</Line>
        </View>
        <MismatchLine type={type} color={color} />
      </View>
    );
  },
);
InputSupportingText.displayName = 'InputSupportingText';

/** Shows only the length condition of a password. */
export const InputSupportingOnlyNumber = memo(({ type, color, text, value, style, ...others }: SupportingProps) => (
  <View {...others} style={[styles.block, style]}>
    {type === InputTypes.PASSWORD ? (
      <Conditions heading={text} color={color} password={value} conditions={[LENGTH_CONDITION]} />
    ) : (
      <Line color={color}>{text}</Line>
    )}
    <MismatchLine type={type} color={color} />
  </View>
));
InputSupportingOnlyNumber.displayName = 'InputSupportingOnlyNumber';

/**
 * The dot takes 4 + 2 × 4.5 = 13 across, and the gap of 6 puts the text at 19. `flexShrink` lets
 * long text wrap inside the row.
 */
const styles = StyleSheet.create({
  block: { marginLeft: MARGIN.DEFAULT, marginTop: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  line: { flexShrink: 1 },
  dot: { width: 4, height: 4, marginHorizontal: 4.5, backgroundColor: COLORS.PRIMARY_DARK_BLUE_6 },
});

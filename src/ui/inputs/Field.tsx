/*
 * Renders one form field: a pressable box for `SELECT` and `TZLIST`, no control for
 * `COLOR_PICKER`, and a `TextInput` for the other types, with label, icons, buttons and supporting
 * text around it. The parent owns the value: typing and the clear button call `setValue`, and the
 * new text shows once it comes back as `value`. Focus and the revealed password are kept here.
 * Focus, value and props are gathered in `state`, from which the functions of `fieldState` derive
 * the colours, the error flag and whether the supporting text appears.
 */
import { memo, useRef, useState } from 'react';
import {
  type KeyboardTypeOptions,
  type ReturnKeyTypeOptions,
  StyleSheet,
  TextInput,
  useWindowDimensions,
  View,
} from 'react-native';
import { useTranslation } from '../../i18n/i18n';
import { IS_WEB } from '../../platform/phone';
import { ButtonIcon } from '../buttons/ButtonIcon';
import { Touchable } from '../controls/Touchable';
import { Icon } from '../icons';
import { Text } from '../texts/Text';
import { COLORS, PADDING } from '../theme';
import { endTypingOnPress } from './endTypingOnPress';
import { FieldLabel } from './FieldLabel';
import { fieldColors, isErrorShown, isSupportingTextShown } from './fieldState';
import { fieldStyles } from './fieldStyles';
import { InputSupportingOnlyNumber, InputSupportingText } from './InputSupportingText';
import type { InputsProps } from './inputsProps';
import { InputTypes } from './inputTypes';

const {
  DEFAULT,
  NUMBER,
  DATE,
  PHONE_NUMBER,
  PASSWORD,
  PASSWORD_CONFIRM,
  SEARCH,
  DESCRIPTION,
  SELECT,
  TZLIST,
  COLOR_PICKER,
} = InputTypes;

/**
 * The `keyboardType` prop wins over this table. Types without an entry get the e-mail or the
 * default keyboard, depending on `autoComplete`.
 */
const KEYBOARDS: Partial<Record<InputTypes, KeyboardTypeOptions>> = {
  [NUMBER]: 'numeric',
  [DATE]: 'numeric',
  [PHONE_NUMBER]: 'phone-pad',
};

/** In this app a username is an e-mail address. */
const isForEmail = (autoComplete: InputsProps['autoComplete']) =>
  autoComplete === 'email' || autoComplete === 'username';

/**
 * Other types show "done". A description keeps the plain return key, because there it starts a new
 * line instead of submitting.
 */
const RETURN_KEYS: Partial<Record<InputTypes, ReturnKeyTypeOptions>> = {
  [SEARCH]: 'search',
  [DESCRIPTION]: 'default',
};

/** Gives an empty field the height of a line. */
const NO_TEXT = '\u00a0';

/**
 * Disappears after a press only when the parent passes the empty value back, since
 * `hasClearButton` depends on `value`.
 */
const ClearButton = ({ onPress }: { onPress: () => void }) => {
  const { t } = useTranslation();
  return (
    <ButtonIcon
      iconName="close"
      variant="secondary"
      accessibilityLabel={t('GLOBAL.DELETE')}
      onPress={onPress}
      style={styles.button}
    />
  );
};

/**
 * Keeps no state of its own. The icon shows the present state, not what a press would do, and the
 * label stays the same because `aria-checked` tells screen readers about the change.
 */
const RevealButton = ({ isRevealed, onPress }: { isRevealed: boolean; onPress: () => void }) => {
  const { t } = useTranslation();
  return (
    <ButtonIcon
      iconName={isRevealed ? 'see-password' : 'hide-password'}
      variant="secondary"
      role="switch"
      aria-checked={isRevealed}
      accessibilityLabel={t('LOGIN.SHOW_PASSWORD')}
      onPress={onPress}
      style={styles.button}
    />
  );
};

/**
 * Everything that `Inputs` renders. Kept apart from `Inputs` to avoid an import cycle: `Inputs` opens a choice list,
 * which has a `Field` as its search field.
 */
export const Field = memo(
  ({
    type = DEFAULT,
    id = '',
    setCurrentInput,
    value,
    setValue,
    onPress,
    disabled = false,
    placeholder,
    secondaryPlaceholder,
    isError = false,
    showErrorWhenFocusToo = false,
    showErrorWhitNoLenght = false,
    isMandatory = false,
    supportingText,
    showSupportingText = false,
    supportTextIcon,
    showAlwaysSupportText = false,
    showPasswordConditions = true,
    showSupportingOnlyNumber = false,
    isLogin = false,
    canReveal = true,
    showEditIconInPasswordInput = false,
    onEditPress,
    numberOfLines = 1,
    iconLeft,
    iconRight,
    iconRightColor = 'black',
    hasSearchXIcon = true,
    editable = !disabled,
    autoFocus = false,
    autoCapitalize = 'none',
    autoComplete = 'off',
    autoCorrect = false,
    keyboardType,
    maxLength,
    styleContainer,
    placeholderStyle,
    textStyle,
    ...others
  }: InputsProps) => {
    // Stays null for a select and a colour picker, which render no `TextInput`.
    const input = useRef<TextInput>(null);
    // Changed only by the `TextInput`, so the label of a select rests or floats by its value
    // alone.
    const [isFocused, setFocused] = useState(false);
    const [isRevealed, setRevealed] = useState(false);
    const { fontScale } = useWindowDimensions();

    // Null and undefined become an empty text, but the number 0 becomes `'0'` and so counts as a
    // value.
    const text = String(value ?? '');
    const hasValue = text !== '';
    const state = {
      type,
      disabled,
      isFocused,
      hasValue,
      isError,
      isMandatory,
      isLogin,
      showErrorWhenFocusToo,
      showErrorWhitNoLenght,
      showSupportingText,
      showAlwaysSupportText,
    };
    const colors = fieldColors(state);
    // Drives what screen readers get: `aria-invalid` on the web and the supporting text as a hint.
    // It comes from the whole state, whereas the label and the supporting text also read `isError`
    // directly.
    const isInError = isErrorShown(state);

    const isPlain = type === DEFAULT || type === NUMBER || type === PHONE_NUMBER;
    const isPassword = type === PASSWORD || type === PASSWORD_CONFIRM;
    const isSearch = type === SEARCH;
    const isSelect = type === SELECT || type === TZLIST;
    // A description has several lines whatever `numberOfLines` says, while search and password
    // fields keep to one.
    const isMultiline = type === DESCRIPTION || (isPlain && numberOfLines > 1);

    // A search field shows even its `iconRight` on the left, because its clear button lies on the
    // right. A select has a leading icon only if one is given, and the other types ignore
    // `iconLeft`.
    const leadingIcon = isSearch ? (iconLeft ?? iconRight ?? 'search') : isSelect && iconLeft;
    // A disabled select loses its icon, even one given as `iconRight`. Date, password and
    // description fields ignore `iconRight`.
    const trailingIcon = isSelect ? !disabled && (iconRight ?? 'dropdown') : isPlain && iconRight;
    const hasClearButton = isSearch && hasSearchXIcon && hasValue;
    // Keeps the label and the value clear of the icons.
    const left = leadingIcon ? 44 : PADDING.DEFAULT;
    // Counts the buttons too. An empty search field has the default padding here and gets 40 once
    // it has text and the clear button appears.
    const right = trailingIcon || isPassword || hasClearButton ? 40 : PADDING.DEFAULT;

    // Shared by the select box and the `TextInput`. Later styles win in a list, so styles that
    // must override this one, such as `styles.select`, have to follow it.
    const look = [
      fieldStyles.field,
      { borderBottomColor: colors.border, paddingLeft: left, paddingRight: right },
      disabled && styles.disabled,
    ];
    const valueLook = [fieldStyles.value, { color: colors.value }];
    // Room for the label that floats above the value. It grows with the system's font size, or
    // large text would run into the label: at a scale of 1.5, the 25 of a multiline field becomes
    // 37.5.
    const spaceForLabel = { paddingTop: (isMultiline ? 25 : PADDING.DEFAULT) * fontScale };
    // A press on the `TextInput` calls `onPress` only for search and date fields. A select passes
    // `onPress` to its `Touchable` instead.
    const pressInto = isSearch || type === DATE ? onPress : undefined;

    // The order of the siblings matters, because later ones are drawn on top: the edge strip has
    // to follow the `TextInput` to cover its scrolled text, and the label has to follow the strip
    // to stay visible.
    return (
      <View {...endTypingOnPress(input)} style={[styles.container, styleContainer]} {...others}>
        <View style={styles.field}>
          {isSelect && (
            <Touchable
              aria-label={[placeholder, text].filter(Boolean).join(', ')}
              onPress={onPress}
              style={[look, styles.select]}
            >
              <Text numberOfLines={1} style={[valueLook, spaceForLabel, textStyle]}>
                {text || NO_TEXT}
              </Text>
            </Touchable>
          )}
          {!isSelect && type !== COLOR_PICKER && (
            <TextInput
              {...(IS_WEB
                ? { onClick: pressInto, 'aria-invalid': isInError }
                : { onPress: pressInto && (() => pressInto()) })}
              ref={input}
              value={text}
              onChangeText={setValue}
              aria-label={placeholder}
              accessibilityHint={isInError ? supportingText : undefined}
              placeholder={isFocused ? secondaryPlaceholder : undefined}
              placeholderTextColor={COLORS.PRIMARY_DARK_BLUE_3}
              editable={isSearch ? editable : !disabled}
              secureTextEntry={isPassword && !(isRevealed && canReveal)}
              multiline={isMultiline}
              keyboardType={keyboardType ?? KEYBOARDS[type] ?? (isForEmail(autoComplete) ? 'email-address' : 'default')}
              returnKeyType={RETURN_KEYS[type] ?? 'done'}
              submitBehavior={type === DESCRIPTION ? 'newline' : 'blurAndSubmit'}
              autoFocus={autoFocus && (isPlain || isPassword)}
              autoCapitalize={autoCapitalize}
              autoComplete={autoComplete}
              autoCorrect={autoCorrect}
              maxLength={maxLength}
              onFocus={() => {
                // A search field takes `editable` from its props, so it can receive focus while
                // `disabled` is true. Without this check it would then look focused and report
                // itself as the current input.
                if (disabled) return;
                setFocused(true);
                // The parent learns which field takes the focus; `onBlur` reports nothing to it.
                setCurrentInput?.(id);
              }}
              onBlur={() => setFocused(false)}
              onSubmitEditing={() => {
                // The keyboard's search key does the same as a press on the field.
                if (isSearch) onPress?.();
                setFocused(false);
              }}
              style={[
                fieldStyles.typed,
                look,
                valueLook,
                spaceForLabel,
                isPassword && styles.password,
                isMultiline && styles.multiline,
                type === DESCRIPTION && { height: 120 * fontScale },
              ]}
            />
          )}
          {leadingIcon && <Icon name={leadingIcon} size="big" color="gray" style={[styles.icon, styles.leading]} />}
          {isMultiline && (
            <View style={[styles.edge, { height: spaceForLabel.paddingTop }, disabled && styles.disabled]} />
          )}
          {!!placeholder && (
            <FieldLabel
              text={placeholder}
              isResting={!isFocused && !hasValue}
              color={isError ? COLORS.PRIMARY_DARK_BLUE_2 : colors.border}
              place={{ left, right }}
              style={placeholderStyle}
            />
          )}
          {trailingIcon && (
            <Icon name={trailingIcon} size="big" color={iconRightColor} style={[styles.icon, styles.trailing]} />
          )}
          {hasClearButton && <ClearButton onPress={() => setValue?.('')} />}
          {isPassword && canReveal && !showEditIconInPasswordInput && (
            <RevealButton isRevealed={isRevealed} onPress={() => setRevealed(!isRevealed)} />
          )}
          {isPassword && showEditIconInPasswordInput && (
            <ButtonIcon iconName="edit" variant="secondary" onPress={onEditPress} style={styles.button} />
          )}
        </View>
        {isSupportingTextShown(state) && (
          <InputSupportingText
            type={type}
            text={supportingText}
            value={text}
            icon={supportTextIcon}
            color={isError && !showPasswordConditions ? COLORS.RED_DARK : colors.supportingText}
            isError={isError}
            isLogin={isLogin}
            showPasswordConditions={showPasswordConditions}
          />
        )}
        {type === PASSWORD && isError && showSupportingOnlyNumber && (
          <InputSupportingOnlyNumber type={type} text={supportingText} value={text} color={colors.supportingText} />
        )}
      </View>
    );
  },
);
// The arrow function given to `memo` has no name that React's developer tools could show.
Field.displayName = 'Field';

/**
 * `pointerEvents: 'none'` lets presses on the icons and the edge strip reach the control beneath
 * them. In `button`, a top of 50% with a margin of -20 centres a button that is 40 high.
 */
const styles = StyleSheet.create({
  container: { width: '100%' },
  field: { minHeight: 56 },
  disabled: { backgroundColor: COLORS.BG_GREY },
  select: { paddingTop: 0, justifyContent: 'center' },
  password: { paddingBottom: 8 },
  multiline: { paddingBottom: 8, textAlignVertical: 'top' },
  // Hides the lines that are scrolled up behind the label.
  edge: {
    position: 'absolute',
    width: '100%',
    borderRadius: 8,
    backgroundColor: COLORS.BG_TEXT_INPUTS,
    pointerEvents: 'none',
  },
  icon: { position: 'absolute', height: '100%', pointerEvents: 'none' },
  leading: { left: 12 },
  trailing: { right: 10 },
  button: { position: 'absolute', right: 2, top: '50%', marginTop: -20 },
});

/*
 * Draws a pill with two separate press targets: the label calls `onPress`, and the close button
 * beside it calls `onCloseFilter`. Whether the filter is set is up to the parent.
 */
import { memo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonIcon, COLORS, PADDING, Text, Touchable } from '../../../ui';

interface SelectableTextButtonProps extends ViewProps {
  text?: string;
  isSelected?: boolean;
  onPress?: () => void;
  onCloseFilter?: () => void;
  isDarkTheme?: boolean;
}

/** A button for a filter. While the filter is set, it also has a button that removes the filter. */
export const SelectableTextButton = memo(
  ({
    text,
    isSelected = false,
    onPress,
    onCloseFilter,
    isDarkTheme = false,
    style,
    ...others
  }: SelectableTextButtonProps) => {
    const { t } = useTranslation();
    // Either flag gives the coloured pill and the close button, but the font and `aria-selected`
    // follow `isSelected` alone. With only `isDarkTheme`, the pill is coloured and can be closed,
    // yet it is not announced as selected.
    const isSet = isDarkTheme || isSelected;

    return (
      <View {...others} style={[styles.pill, isSet && styles.set, style]}>
        <Touchable aria-selected={isSelected} onPress={onPress} style={styles.label}>
          <Text type={isSelected ? 'TEXT_L10' : 'TEXT_L11'} isDarkTheme={isSet}>
            {text}
          </Text>
        </Touchable>
        {isSet && (
          <ButtonIcon
            iconName="close"
            iconSize="small"
            variant="secondary"
            darkTheme
            accessibilityLabel={`${t('GLOBAL.CLOSE')} ${text}`}
            onPress={onCloseFilter}
            style={styles.close}
          />
        )}
      </View>
    );
  },
);
SelectableTextButton.displayName = 'SelectableTextButton';

/**
 * The radius of 16 is half the minimum height of 32, which makes the ends round. The negative
 * right margin moves the close button into the padding of the pill, so that it sits nearer to the
 * edge.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    minHeight: 32,
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: COLORS.BG_TEXT_INPUTS,
  },
  set: { backgroundColor: COLORS.BLUETTE },
  label: { minHeight: 32, justifyContent: 'center' },
  close: { width: 24, height: 24, marginLeft: PADDING.SMALL / 2, marginRight: -PADDING.SMALL },
});

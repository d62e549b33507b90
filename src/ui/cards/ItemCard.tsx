/*
 * Lays out one row: an optional drag handle, a left icon, the caller's children in a stretching
 * middle and a right icon. The same items go into a plain View or into a Touchable, depending on
 * whether there is a press handler. Other props are spread onto that outer element, and the
 * caller's style follows the row's own, so it can override it.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable, type TouchableProps } from '../controls/Touchable';
import { Icon, type IconColor, type IconSize } from '../icons';
import { COLORS, MARGIN, PADDING } from '../theme';

export interface ItemCardProps extends Omit<TouchableProps, 'children'> {
  children?: ReactNode;
  leftIcon?: string;
  rightIcon?: string;
  iconSize?: IconSize;
  /** Defaults to `iconSize`. */
  rightIconSize?: IconSize;
  /** Colour of every icon in the row. */
  iconColor?: IconColor;
  /** Puts the left icon on a disc. */
  hasCircle?: boolean;
  isDraggable?: boolean;
}

/** The light rounded row that most lists are made of. Without `onPress` it is not pressable. */
export const ItemCard = memo(
  ({
    children,
    leftIcon,
    rightIcon,
    onPress,
    disabled,
    iconSize,
    rightIconSize = iconSize,
    iconColor,
    hasCircle = false,
    isDraggable = false,
    style,
    ...others
  }: ItemCardProps) => {
    const handle = isDraggable && <Icon name="drag-handle" size="small" color={iconColor} style={styles.beforeText} />;
    // The handle comes first, except on a row that has a disc but no press handler, where it
    // follows the left icon. With hasCircle set and no onPress this is false || false, so the
    // second slot is used.
    const isHandleFirst = !!onPress || !hasCircle;
    const items = (
      <>
        {isHandleFirst && handle}
        <Icon
          name={leftIcon}
          size={iconSize}
          color={iconColor}
          backgroundColor={hasCircle ? COLORS.PRIMARY_DARK_BLUE_6_OPACITY : undefined}
          style={[styles.beforeText, hasCircle && styles.disc]}
        />
        {!isHandleFirst && handle}
        <View style={styles.content}>{children}</View>
        <Icon name={rightIcon} size={rightIconSize} color={iconColor} style={styles.afterText} />
      </>
    );

    // disabled was taken out of the props above, so it has no effect on a row without a handler:
    // the row isn't dimmed either.
    if (!onPress)
      return (
        <View {...others} style={[styles.row, style]}>
          {items}
        </View>
      );
    return (
      <Touchable
        {...others}
        disabled={disabled}
        onPress={onPress}
        style={[styles.row, style, disabled && styles.disabled]}
      >
        {items}
      </Touchable>
    );
  },
);
ItemCard.displayName = 'ItemCard';

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: PADDING.DEFAULT,
    paddingHorizontal: PADDING.SMALL,
    borderRadius: 8,
    backgroundColor: COLORS.BG_TEXT_INPUTS,
  },
  disabled: { opacity: 0.5 },
  disc: { width: 36, height: 36, marginTop: 1 },
  beforeText: { marginRight: MARGIN.SMALL },
  afterText: { marginLeft: MARGIN.SMALL },
  content: { flex: 1 },
});

/*
 * Draws a module as a pressable row with an icon, its type and its own name. `kindOf` turns the
 * type into an icon and a text, and props that are not used here go on to `Touchable`. The row is
 * memoised, so a parent's render redraws it only if a prop has changed.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { VykaModule } from '../../../domain/records/accessControl';
import { useTranslation } from '../../../i18n/i18n';
import { Icon, Text, Touchable, type TouchableProps } from '../../../ui';
import { kindOf, MAIN_KIND } from './moduleKinds';
import { rowStyles } from './moduleRow';

/**
 * The touchable's own `onPress` is left out because the one here receives the module and not the
 * press event.
 */
interface VYKAModuleItemProps extends Omit<TouchableProps, 'children' | 'onPress'> {
  item?: VykaModule;
  onPress?: (item?: VykaModule) => void;
  /**
   * Blocks the press and hides the module's own name and the arrow, but does not dim the row as
   * `disabled` does.
   */
  onlyRead?: boolean;
  /** Hides the module's own name. */
  transferPending?: boolean;
  /**
   * Only adds the handle icon.
   */
  isDraggable?: boolean;
}

/** A module of the panel: its type, and the name that the installer gave it. */
export const VYKAModuleItem = memo(
  ({
    item,
    onPress,
    disabled,
    onlyRead = false,
    transferPending,
    isDraggable,
    style,
    ...others
  }: VYKAModuleItemProps) => {
    const { t } = useTranslation();
    // Undefined without a module as well as for an unknown type. The row then falls back to the
    // main module's icon and a fixed text, so it can be drawn before the modules have loaded.
    const kind = kindOf(item);

    return (
      <Touchable
        {...others}
        disabled={disabled || onlyRead}
        onPress={() => onPress?.(item)}
        style={[rowStyles.row, disabled && styles.disabled, style]}
      >
        <Icon name={(kind ?? MAIN_KIND).iconName} size="statusBig" color="black" />
        <View style={rowStyles.texts}>
          <Text type="TEXT_B2" numberOfLines={2}>
            {kind ? t(kind.name) : 'TITLE'}
          </Text>
          {!!item?.name && !onlyRead && !transferPending && (
            <Text numberOfLines={2} customStyle={rowStyles.secondLine}>
              {item.name}
            </Text>
          )}
        </View>
        {isDraggable && <Icon name="drag-handle" size="big" color="gray" />}
        {!onlyRead && <Icon name="forward" size="big" color="black" />}
      </Touchable>
    );
  },
);
// An arrow function passed straight to `memo` has no name of its own, so the developer tools need
// this one.
VYKAModuleItem.displayName = 'VYKAModuleItem';

const styles = StyleSheet.create({ disabled: { opacity: 0.5 } });

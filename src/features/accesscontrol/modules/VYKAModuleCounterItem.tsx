/*
 * Draws one kind of module with its name, the room left for it and an add button. `addableCount`
 * derives the room from the type and the modules present. A press hands the type to `onPressed`;
 * the row itself adds nothing and keeps no state.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { VykModuleType } from '../../../domain/enumerations/accessControl';
import type { VykaModule } from '../../../domain/records/accessControl';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonIcon, Icon, Text } from '../../../ui';
import { addableCount } from './moduleKinds';
import { rowStyles } from './moduleRow';

/**
 * The style keys are props of their own. The component gathers them in `style` and applies them
 * last, so they override the shared row style.
 */
interface VYKAModuleCounterItemProps extends ViewStyle {
  item: { type: VykModuleType; iconName: string; text: string };
  /** The modules that the panel has. While they are unknown, nothing is said about the room for more. */
  modules?: VykaModule[];
  disabled?: boolean;
  onPressed: (type: VykModuleType) => void;
}

/** A type of module, and how many more of it fit into the panel. */
export const VYKAModuleCounterItem = ({
  item: { type, iconName, text },
  modules,
  disabled = false,
  onPressed,
  ...style
}: VYKAModuleCounterItemProps) => {
  const { t } = useTranslation();
  // Undefined and 0 differ: while the modules are unknown, the line about the room is hidden but
  // the button still works, whereas 0 dims the row and disables the button. Beside a main module
  // and a display, a buttons module gets 4 and a second display 0.
  const count = modules && addableCount(type, modules);
  const isOff = disabled || count === 0;

  return (
    <View style={[rowStyles.row, isOff && styles.off, style]}>
      <Icon name={iconName} size="statusBig" color="gray" />
      <View style={rowStyles.texts}>
        <Text type="TEXT_B2" numberOfLines={2}>
          {text}
        </Text>
        {count !== undefined && (
          <Text customStyle={rowStyles.secondLine}>{t('VYKA_MODULE.MAX_MODULS', { num: count })}</Text>
        )}
      </View>
      <ButtonIcon
        iconName="add"
        variant="secondary"
        iconColorCustom="black"
        accessibilityLabel={`${t('GLOBAL.ADD')} ${text}`}
        disabled={isOff}
        onPress={() => onPressed(type)}
      />
    </View>
  );
};

const styles = StyleSheet.create({ off: { opacity: 0.3 } });

/*
 * Renders one safety input as a pressable row with a coloured disc, its name and a translated
 * status. The look is derived from the input alone, and a press hands the category and the input
 * back to the list.
 */
import { StyleSheet, View } from 'react-native';
import {
  type SafetyInputsCategoriesList,
  SafetyInputsEnabled,
  SafetyInputsState,
} from '../../../domain/enumerations/automations';
import type { SafetyInput } from '../../../domain/records/devices';
import { useTranslation } from '../../../i18n/i18n';
import { CircleIcon, COLORS, Icon, Text, Touchable, type TouchableProps } from '../../../ui';
import { screenStyles } from '../screenStyles';

/**
 * The touchable's own `onPress` is left out because the row's version takes other arguments.
 */
interface SafetyInputPressableProps extends Omit<TouchableProps, 'onPress' | 'children'> {
  item: SafetyInput;
  category: SafetyInputsCategoriesList;
  onPress: (category: SafetyInputsCategoriesList, item: SafetyInput) => void;
}

const LOOKS = {
  disabled: { text: 'AUTOMATION_SAFETY_INPUTS.STATUS.DISABLED', color: 'disabled', disc: COLORS.BG_GREY },
  ok: { text: 'AUTOMATION_SAFETY_INPUTS.STATUS.OK', color: 'green', disc: COLORS.GREEN_LIGHT },
  obstacle: { text: 'AUTOMATION_SAFETY_INPUTS.STATUS.OBSTACLE_DETECTED', color: 'red', disc: COLORS.RED_LIGHT },
} as const;

/**
 * Whether the input is enabled is checked first, so a disabled one looks disabled even if its
 * state is not OK. For an enabled input, whatever differs from OK counts as an obstacle, a missing
 * state included.
 */
const lookOf = ({ enabled, state }: SafetyInput) => {
  if (enabled !== SafetyInputsEnabled.ENABLED) return LOOKS.disabled;
  return state === SafetyInputsState.OK ? LOOKS.ok : LOOKS.obstacle;
};

/**
 * The caller's style comes last in the array and so overrides the shared row style.
 */
export const SafetyInputPressable = ({ item, category, onPress, style, ...others }: SafetyInputPressableProps) => {
  const { t } = useTranslation();
  const { text, color, disc } = lookOf(item);

  return (
    <Touchable {...others} onPress={() => onPress(category, item)} style={[screenStyles.row, style]}>
      <CircleIcon name="encripted" size="big" color={color} backgroundColor={disc} style={styles.disc} />
      <View style={screenStyles.rowText}>
        <Text type="TEXT_B2">{item.name}</Text>
        <Text type="TEXT_L11">{t(text)}</Text>
      </View>
      <Icon name="forward" color="black" />
    </Touchable>
  );
};

const styles = StyleSheet.create({ disc: { width: 40, height: 40, marginRight: 4 } });

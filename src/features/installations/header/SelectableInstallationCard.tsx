/*
 * Draws one row of a single-choice list: an icon, the description, the state of a support request
 * and a radio mark. The row remembers nothing; the parent passes `selected` and learns of a press
 * through `onPress`.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import {
  ChoiceMark,
  CircleIcon,
  COLORS,
  PADDING,
  type SelectOption,
  Text,
  Touchable,
  type TouchableProps,
} from '../../../ui';
import { ColoredButtonSupportRequestStatus } from '../../support/ColoredButtonSupportRequestStatus';

/**
 * The row draws its own children, and its `onPress` passes the option instead of the press event,
 * so both are taken out of the inherited props.
 */
interface SelectableInstallationCardProps extends Omit<TouchableProps, 'children' | 'onPress'> {
  installation: SelectOption;
  selected?: boolean;
  /** The state of the installation's support request, if there is one */
  hasState?: 'open' | 'close';
  /**
   * Receives the very object passed as `installation`, so one handler can serve all rows.
   */
  onPress: (installation: SelectOption) => void;
}

/**
 * `others` is spread after `role` and `aria-checked`, so a caller can replace these two.
 * `disabled` is taken out because it is needed twice, to block the press and to dim the row.
 */
export const SelectableInstallationCard = ({
  installation,
  selected = false,
  disabled,
  hasState,
  onPress,
  style,
  ...others
}: SelectableInstallationCardProps) => {
  const { t } = useTranslation();

  return (
    <Touchable
      role="radio"
      aria-checked={selected}
      {...others}
      disabled={disabled}
      onPress={() => onPress(installation)}
      style={[styles.row, disabled && styles.disabled, style]}
    >
      <CircleIcon name="connessa" color="black" backgroundColor={COLORS.BG_LIGHT_BLUE} />
      <View style={styles.texts}>
        <Text type="TEXT_L7">{installation.description}</Text>
        {hasState === 'open' && (
          <ColoredButtonSupportRequestStatus variant="progress" text={t('SUPPORT_REQUEST_DRAWER.PENDING')} />
        )}
        {hasState === 'close' && (
          <ColoredButtonSupportRequestStatus variant="closed" text={t('SUPPORT_REQUEST_DRAWER.CLOSED')} />
        )}
      </View>
      <ChoiceMark type="radio" selected={selected} />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: PADDING.SMALL },
  disabled: { opacity: 0.3 },
  texts: { flex: 1, gap: PADDING.SMALL / 2 },
});

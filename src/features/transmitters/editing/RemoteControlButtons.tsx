/*
 * Draws one tab for each button of a remote control and reports a press by the button's `id`. It
 * holds no state: the parent owns the selection and passes it back in `selected`. The colours come
 * from `colorOf`, which weighs selection, activation and completeness in that order.
 */
import { StyleSheet, View } from 'react-native';
import type { RadioControlButton } from '../../../domain/records/boardUsers';
import { useTranslation } from '../../../i18n/i18n';
import { COLORS, Icon, PADDING, Text, Touchable } from '../../../ui';
import { isButtonComplete } from './radioButtons';

interface RemoteControlButtonsProps {
  buttonsInfo: RadioControlButton[];
  /** The `id` of the button that is being edited */
  selected: number;
  /**
   * Gets the button's `id`, which is also the number shown, not its position in `buttonsInfo`.
   */
  setSelected: (id: number) => void;
  /**
   * The plus button appears only when `onPressPlusButton` is given too.
   */
  hasPlusButton?: boolean;
  onPressPlusButton?: () => void;
}

/**
 * The order of the checks matters. Selection comes first, so an active, incomplete button is light
 * blue while selected and turns red only once another one is selected. An inactive button is never
 * red, since completeness is checked only for active ones.
 */
const colorOf = (button: RadioControlButton, isSelected: boolean) => {
  if (isSelected) return button.activated ? COLORS.LIGHT_BLUE : COLORS.PRIMARY_DARK_BLUE_6;
  if (!button.activated) return COLORS.BG_GREY;
  return isButtonComplete(button) ? COLORS.LIGHT_BLUE_2 : COLORS.RED_LIGHT;
};

/** The numbered buttons of a remote control. Their colours show which are active or incomplete. */
export const RemoteControlButtons = ({
  buttonsInfo,
  selected,
  setSelected,
  hasPlusButton = false,
  onPressPlusButton,
}: RemoteControlButtonsProps) => {
  const { t } = useTranslation();

  return (
    <View role="tablist" style={styles.row}>
      {buttonsInfo.map((button) => {
        // If `selected` matches no `id`, no tab is highlighted.
        const isSelected = button.id === selected;
        return (
          <Touchable
            key={button.id}
            role="tab"
            aria-selected={isSelected}
            onPress={() => setSelected(button.id)}
            style={[styles.square, { backgroundColor: colorOf(button, isSelected) }]}
          >
            <Text
              type={isSelected || button.activated ? 'TEXT_L5' : 'TEXT_L7'}
              customStyle={{ color: isSelected ? COLORS.WHITE : COLORS.PRIMARY_DARK_BLUE_6 }}
            >
              {button.id}
            </Text>
          </Touchable>
        );
      })}
      {hasPlusButton && onPressPlusButton && (
        <Touchable aria-label={t('GLOBAL.ADD')} onPress={onPressPlusButton} style={styles.square}>
          <Icon name="add" color="black" />
        </Touchable>
      )}
    </View>
  );
};

/**
 * The grey background is the one the plus button shows; the numbered buttons override it with
 * `colorOf`.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: PADDING.SMALL },
  square: {
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: COLORS.BG_GREY,
  },
});

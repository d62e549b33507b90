/*
 * Draws one row of a list: a badge, a name, a type label and either an arrow or a delete button.
 * The row stands for `item`, for a whole remote control when only `group` is given, or for one of
 * its buttons when both are given. Apart from the label, which is worked out from the store's
 * transmitter information for `deviceId`, what it shows comes from its props.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../app/storeHooks';
import { takeChannel } from '../../domain/boardUsers/transmitterHelpers';
import { CodeBoardusersFromName } from '../../domain/enumerations/boardUsers';
import { installationsSelectors } from '../../domain/installations';
import type { Transmitter, TransmitterGroup } from '../../domain/records/boardUsers';
import { useTranslation } from '../../i18n/i18n';
import { ButtonIcon, COLORS, Icon, PADDING, Text, Touchable, type TouchableProps } from '../../ui';
import { typeLabel } from './transmitterKinds';

/**
 * `onPress` is left out of the inherited props because the row's own version takes a board user,
 * and `children` because the row builds its content itself.
 */
interface TransmitterPressableProps extends Omit<TouchableProps, 'onPress' | 'children'> {
  deviceId: number;
  /** A board user; with `group`, a button of that remote control */
  item?: Transmitter;
  /**
   * Next to an `item` it affects just the label; the type and the name are still taken from the
   * item first.
   */
  group?: TransmitterGroup;
  /**
   * Receives the row's `item` instead of the press event, so it gets undefined when the row is a
   * whole remote control.
   */
  onPress: (item?: Transmitter) => void;
  onDeleteItemOfGroup?: (item?: Transmitter) => void;
  /**
   * Has no effect unless `onDeleteItemOfGroup` is given too.
   */
  seeDeleteButton?: boolean;
  /** Shows the number of the button instead of an icon. */
  renderChannel?: boolean;
}

/**
 * A type that is neither keyboard nor transponder, undefined included, gets the remote control's
 * icon.
 */
const TypeIcon = ({ type }: { type?: number }) => {
  if (type === CodeBoardusersFromName.Keyboard) return <Icon name="keypad" size="small" color="black" />;
  return (
    <Icon
      name={type === CodeBoardusersFromName.Transponder ? 'transponder' : 'radiocomando'}
      size="big"
      color="black"
    />
  );
};

/** A board user, or a whole remote control, in a list. */
export const TransmitterPressable = memo(
  ({
    deviceId,
    item,
    group,
    onPress,
    onDeleteItemOfGroup,
    seeDeleteButton = false,
    renderChannel = false,
    disabled = false,
    style,
    ...others
  }: TransmitterPressableProps) => {
    const { t } = useTranslation();
    // `??` falls through on null and undefined only, so an item with an empty name keeps it and
    // does not borrow the group's.
    const type = item?.type ?? group?.type;
    const name = item?.name ?? group?.name;
    // With a group the item is withheld from `typeLabel`, so the label of a button rests on the
    // board's information and the type alone.
    const label = useAppSelector((state) =>
      typeLabel(installationsSelectors.getTransmitterInfo(state, deviceId), group ? undefined : item, type),
    );
    // The delete button takes the arrow's place. It sits beside the Touchable and not inside it,
    // so pressing it does not also call `onPress`.
    const hasDelete = seeDeleteButton && !!onDeleteItemOfGroup;

    // `style` goes to the outer row, while the remaining touch props go to the Touchable. The
    // button number needs both a code and a type; if either is missing, the badge shows the icon
    // even with `renderChannel`.
    return (
      <View style={[styles.row, style]}>
        <Touchable {...others} disabled={disabled} onPress={() => onPress(item)} style={styles.content}>
          <View style={styles.badge}>
            {renderChannel && item?.code && item.type ? (
              <Text type="TEXT_B2">{takeChannel(item.code, item.type)}</Text>
            ) : (
              <TypeIcon type={type} />
            )}
          </View>
          <View style={styles.texts}>
            <Text type="TEXT_B2" numberOfLines={2}>
              {name}
            </Text>
            {!!label && <Text customStyle={styles.label}>{label}</Text>}
          </View>
          {!hasDelete && <Icon name="forward" color="black" />}
        </Touchable>
        {hasDelete && (
          <ButtonIcon
            iconName="delete"
            variant="secondary"
            accessibilityLabel={`${t('GLOBAL.DELETE')} ${name ?? ''}`}
            onPress={() => onDeleteItemOfGroup(item)}
          />
        )}
      </View>
    );
  },
);
TransmitterPressable.displayName = 'InstallationPressable';

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: PADDING.DEFAULT,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.SEPARATOR,
  },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 68, paddingVertical: 12 },
  badge: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: COLORS.BG_TEXT_INPUTS,
  },
  texts: { flex: 1 },
  label: { color: COLORS.PRIMARY_DARK_BLUE_4 },
});

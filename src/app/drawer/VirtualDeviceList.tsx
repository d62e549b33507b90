/*
 * Lets the user choose one icon name from a fixed list and hands it to the custom action of
 * whoever opened the drawer. The choice stays in this component until Select is pressed, so
 * closing the drawer by its icon discards it and nothing is passed on.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CCRValue } from '../../domain/enumerations/icons';
import { staticBoardClassIcon } from '../../features/installations/deviceIcons';
import { useTranslation } from '../../i18n/i18n';
import { ButtonText, CloseIcon, COLORS, DrawerScroll, Icon, MARGIN, PADDING, Text, Touchable } from '../../ui';
import { useCustomAction } from './useCustomAction';

/**
 * The order here is the order on the screen. `as const` keeps the exact names, from which the
 * translation keys are built, so each name needs a text under VIRTUAL_ICONS.
 */
const ICON_NAMES = [
  CCRValue.VIRTUALDEVICE,
  CCRValue.ALLARME,
  CCRValue.AUDIO,
  CCRValue.BULB,
  CCRValue.CAMERATVCC,
  CCRValue.CARICHI,
  CCRValue.RELE,
  CCRValue.TAPPARELLA,
  CCRValue.TERMO,
  CCRValue.TIMERS,
  CCRValue.DEVICE_AUTOMATICDOOR_1,
  CCRValue.DEVICE_BARRIER_0,
  CCRValue.DEVICE_SLIDINGGATE_0,
  CCRValue.DEVICE_SWINGGATE_1,
  CCRValue.DEVICE_SHUTTER_0,
  CCRValue.DEVICE_TURNSTILE_1,
] as const;

/** The icons from which the user chooses one for a virtual automation. */
export const VirtualDeviceList = ({ onAbortPress }: { onAbortPress: () => void }) => {
  const { t } = useTranslation();
  const runCustomAction = useCustomAction(onAbortPress);
  // Undefined until the first touch. Every opening mounts the component anew and so starts without
  // a choice.
  const [chosen, setChosen] = useState<string>();

  // The close icon calls `onAbortPress` directly and skips the custom action. Select is disabled
  // while nothing is chosen, so the action gets a name from the list and never undefined.
  return (
    <View style={styles.content}>
      <CloseIcon onPress={onAbortPress} />
      <Text type="TEXT_H4" role="heading" customStyle={styles.title}>
        {t('VIRTUAL_DEVICE_PAGE.LIST_TITLE')}
      </Text>
      <DrawerScroll showsVerticalScrollIndicator={false} contentContainerStyle={styles.rows}>
        {ICON_NAMES.map((name) => {
          // The chosen row is also disabled, so touching it again cannot undo the choice; touching
          // another row moves it there.
          const isChosen = name === chosen;
          return (
            <Touchable
              key={name}
              role="radio"
              aria-checked={isChosen}
              disabled={isChosen}
              onPress={() => setChosen(name)}
              style={styles.row}
            >
              <Text type="TEXT_L7" customStyle={[styles.label, isChosen && styles.chosen]}>
                {t(`VIRTUAL_ICONS.${name}`)}
              </Text>
              <Icon
                name={staticBoardClassIcon(undefined, undefined, name)}
                size="big"
                color={isChosen ? 'blue' : 'gray'}
              />
            </Touchable>
          );
        })}
      </DrawerScroll>
      <ButtonText disabled={!chosen} onPress={() => runCustomAction(chosen)} style={styles.button}>
        {t('GLOBAL.SELECT')}
      </ButtonText>
    </View>
  );
};

/**
 * The content may shrink to the height that the frame leaves, which makes the list scroll. The
 * button lies over the lower end of that list, and labels shrink so that a long one does not push
 * its icon out of the row.
 */
const styles = StyleSheet.create({
  content: { flexShrink: 1 },
  title: {
    // Keeps the title clear of the close icon.
    paddingVertical: 6,
    paddingHorizontal: 64,
    textAlign: 'center',
    borderBottomWidth: 1,
    borderColor: COLORS.SEPARATOR,
  },
  // The bottom padding lets the last row scroll clear of the button.
  rows: { paddingHorizontal: PADDING.DEFAULT, paddingBottom: 68 },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: PADDING.DEFAULT,
    borderBottomWidth: 1,
    borderColor: COLORS.SEPARATOR,
  },
  label: { flexShrink: 1 },
  chosen: { color: COLORS.LIGHT_BLUE },
  button: { position: 'absolute', left: MARGIN.DEFAULT, right: MARGIN.DEFAULT, bottom: 0 },
});

/*
 * Lets the user pick a front layout for a module from a grid of tiles. The number of a layout is
 * its index in `layoutsOf`, and the same index selects the thumbnail, marks the chosen tile and is
 * handed to the parent. A press on a tile only changes the local choice; the button below confirms
 * it.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTranslation } from '../../../../i18n/i18n';
import { ButtonText, COLORS, DrawerScroll, MARGIN, PADDING, RadioText, Touchable } from '../../../../ui';
import { isMainModule } from '../moduleKinds';
import * as drawings from '../pictures/drawings';
import { FrontPicture } from '../pictures/FrontPicture';
import { useModuleById } from '../useModule';
import { layoutsOf } from './slots';

interface ButtonConfigurationDrawerProps {
  moduleId: number;
  /** The layout that is selected at first */
  layout: number;
  /**
   * Gets the index of the layout, not its number of buttons: on a buttons module, the tile with 3
   * buttons reports 2.
   */
  onConfirmPress: (layout: number) => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

// Indexed by the number of the layout
const MAIN_THUMBNAILS = [drawings.MainModule2, drawings.MainModule1, drawings.MainModule0];
/**
 * Must keep the order of `BUTTONS_LAYOUTS`, which shows 8, 4, 3 and 2 buttons.
 */
const BUTTONS_THUMBNAILS = [
  drawings.ButtonsModuleLayout0,
  drawings.ButtonsModuleLayout1,
  drawings.ButtonsModuleLayout2,
  drawings.ButtonsModuleLayout3,
];

/** Chooses how many buttons the front of a module has. */
export const ButtonConfigurationDrawer = ({
  moduleId,
  layout,
  onConfirmPress,
  disabled,
  style,
}: ButtonConfigurationDrawerProps) => {
  const { t } = useTranslation();
  const module = useModuleById(moduleId);
  // Starts from `layout` and doesn't follow later changes of it, so an unconfirmed choice survives
  // a new render.
  const [chosen, setChosen] = useState(layout);
  const thumbnails = isMainModule(module) ? MAIN_THUMBNAILS : BUTTONS_THUMBNAILS;

  // The tile and its `RadioText` both set the same option, so it does no harm if one press reaches
  // both. The number of buttons serves as the key, which requires layouts of one module to differ
  // in length.
  return (
    <View style={[styles.body, style]}>
      <DrawerScroll>
        <View role="radiogroup" style={styles.grid}>
          {layoutsOf(module).map(({ length }, option) => (
            <Touchable
              key={length}
              // Screen readers use the `RadioText` inside the tile.
              role="none"
              accessible={false}
              tabIndex={-1}
              onPress={() => setChosen(option)}
              style={[styles.tile, option === chosen && styles.chosen]}
            >
              <RadioText text={`${length} pulsanti`} selected={option === chosen} onPress={() => setChosen(option)} />
              <FrontPicture front={thumbnails[option]} style={styles.thumbnail} />
            </Touchable>
          ))}
        </View>
      </DrawerScroll>
      <ButtonText disabled={disabled} onPress={() => onConfirmPress(chosen)} style={styles.button}>
        {t('VYKA_MODULE_CONFIGURATION.SELECT_BUTTON')}
      </ButtonText>
    </View>
  );
};

/**
 * Two tiles of 47.4% take 94.8% of a row; at the full width of 343 this leaves about 17.8 for the
 * gap, and a larger gap would put each tile on a row of its own. Tiles have a border even when not
 * chosen, so choosing one changes its colour without moving the content.
 */
const styles = StyleSheet.create({
  body: { flexShrink: 1, paddingHorizontal: PADDING.DEFAULT },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: MARGIN.DEFAULT,
    maxWidth: 343,
    width: '100%',
    alignSelf: 'center',
  },
  tile: {
    width: 163.5,
    // Two tiles fit in a row on a narrow phone too.
    maxWidth: '47.4%',
    height: 133,
    paddingHorizontal: PADDING.SMALL,
    borderWidth: 2,
    borderRadius: 12,
    borderColor: COLORS.BG_GREY,
  },
  chosen: { borderColor: COLORS.BLUETTE },
  thumbnail: { position: 'absolute', right: 8, bottom: 8 },
  button: { marginTop: MARGIN.DEFAULT },
});

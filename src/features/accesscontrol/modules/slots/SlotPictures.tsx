/*
 * Draws the front of a module with a button on each slot that its layout shows. `MainModule` and
 * `ButtonsModule` supply the drawing, the row positions and the first number; `SlotPicture` does
 * the rest from the store. The slot index drives everything: column, row, label and the value
 * given to `onPress`.
 */
import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { useAppSelector } from '../../../../app/storeHooks';
import { useTranslation } from '../../../../i18n/i18n';
import { MARGIN, Text } from '../../../../ui';
import { vykaSelectors } from '../../data';
import * as drawings from '../pictures/drawings';
import { FrontPicture } from '../pictures/FrontPicture';
import { useModuleById } from '../useModule';
import { ButtonVyka } from './ButtonVyka';
import { firstSlotNumber, shownSlots } from './slots';

interface SlotPictureProps extends ViewProps {
  moduleId: number;
  /**
   * Gets the index of the slot in the module's `Buttons`, not its place among the shown slots.
   */
  onPress: (index: number) => void;
  disabled?: boolean;
}

interface Geometry {
  front: drawings.Front;
  /** The position of each row of slots */
  rows: ViewStyle[];
  firstNumber: number;
}

const SlotPicture = ({
  moduleId,
  onPress,
  disabled = false,
  front,
  rows,
  firstNumber,
  ...others
}: SlotPictureProps & Geometry) => {
  const { t } = useTranslation();
  const module = useModuleById(moduleId);
  const units = useAppSelector(vykaSelectors.unit.getUnitList);
  const slots = shownSlots(module);

  // A slot without a matching unit shows its number. On the second buttons module, position 1,
  // numbering starts at 1 + 2 + 8 = 11, so slot 3 reads 14, even in a layout that hides the slots
  // before it.
  const labelOf = (index: number) =>
    units.find(({ ObjId }) => ObjId === module?.config.Buttons[index])?.Name ?? String(firstNumber + index);

  return (
    <View {...others}>
      <Text type="TEXT_B2" customStyle={styles.title}>
        {t('VYKA_MODULE_CONFIGURATION.LAYOUT_MAIN_TITLE', { num: slots.length })}
      </Text>
      <FrontPicture front={front}>
        {slots.map((index) => (
          <ButtonVyka
            key={index}
            testID={`slot-${index}`}
            disabled={disabled}
            onPress={() => onPress(index)}
            style={[styles.slot, index % 2 ? styles.right : styles.left, rows[Math.floor(index / 2)]]}
          >
            {labelOf(index)}
          </ButtonVyka>
        ))}
      </FrontPicture>
    </View>
  );
};

const MAIN_ROWS = [{ bottom: 16 }];
/**
 * One entry for each pair of slots: slot 3 is odd and goes right, in row 1, at 64 from the top.
 * Rows lie 48 apart, which leaves 8 between buttons of the minimum height of 40.
 */
const BUTTONS_ROWS = [{ top: 16 }, { top: 64 }, { bottom: 64 }, { bottom: 16 }];

export const MainModule = (props: SlotPictureProps) => (
  <SlotPicture {...props} front={drawings.MainModule} rows={MAIN_ROWS} firstNumber={1} />
);

/** `position` is the module's index among the panel's buttons modules. */
export const ButtonsModule = ({ position = 0, ...props }: SlotPictureProps & { position?: number }) => (
  <SlotPicture {...props} front={drawings.ButtonsModule1} rows={BUTTONS_ROWS} firstNumber={firstSlotNumber(position)} />
);

/**
 * Two slots of 123 with margins of 24 need a front at least 294 wide; on a narrower one the
 * columns would overlap.
 */
const styles = StyleSheet.create({
  title: { marginBottom: MARGIN.DEFAULT, textAlign: 'center' },
  slot: { position: 'absolute', width: 123 },
  left: { left: 24 },
  right: { right: 24 },
});

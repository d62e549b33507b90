import { StyleSheet } from 'react-native';
import { IS_WEB } from '../../platform/phone';
import { textStyles } from '../texts/textStyles';
import { COLORS, PADDING } from '../theme';

// A browser would frame the focused field and not let it grow with its lines.
const asOnPhones = IS_WEB ? ({ outlineStyle: 'none', fieldSizing: 'content' } as object) : {};

/** The look of a form field, also for controls that are none: a label stands small above the value. */
export const fieldStyles = StyleSheet.create({
  field: {
    minHeight: 56,
    paddingTop: PADDING.DEFAULT,
    paddingBottom: 0,
    paddingHorizontal: PADDING.DEFAULT,
    borderRadius: 8,
    borderBottomWidth: 2,
    borderBottomColor: COLORS.PRIMARY_DARK_BLUE_3,
    backgroundColor: COLORS.BG_TEXT_INPUTS,
  },
  /** Of every control that is typed into */
  typed: asOnPhones,
  value: { ...textStyles.text_l7, color: COLORS.PRIMARY_DARK_BLUE_6 },
  label: { position: 'absolute', top: 5, left: PADDING.DEFAULT, right: PADDING.DEFAULT },
  labelText: { fontSize: 10, color: COLORS.PRIMARY_DARK_BLUE_3 },
});

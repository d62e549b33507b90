import { StyleSheet } from 'react-native';
import { IS_WEB } from '../../platform/phone';
import { textStyles } from '../texts/textStyles';
import { COLORS, PADDING } from '../theme';

// A browser would outline the focused field, and a multiline field would not grow with its text.
const asOnPhones = IS_WEB ? ({ outlineStyle: 'none', fieldSizing: 'content' } as object) : {};

/** The look of a form field: a small label above the value. Also used by controls that are not an `Inputs`. */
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
  /** For every `TextInput`. */
  typed: asOnPhones,
  value: { ...textStyles.text_l7, color: COLORS.PRIMARY_DARK_BLUE_6 },
  label: { position: 'absolute', top: 5, left: PADDING.DEFAULT, right: PADDING.DEFAULT },
  labelText: { fontSize: 10, color: COLORS.PRIMARY_DARK_BLUE_3 },
});

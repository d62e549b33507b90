import { StyleSheet, type TextStyle } from 'react-native';
import { IS_WEB } from '../../platform/phone';
import { BASE, PRIMARY_FONT } from '../theme';

// Makes a browser break lines as the phones do: within a word that is too long, and not to make room for a neighbour.
const wrapping = IS_WEB ? ({ overflowWrap: 'anywhere', flexShrink: 0 } as TextStyle) : {};

const face = (weight: 400 | 600) => (fontSize: number, lineHeight: number) => ({
  ...wrapping,
  fontFamily: PRIMARY_FONT[weight],
  fontSize,
  lineHeight,
});
const regular = face(400);
const semibold = face(600);

// The types that a row switches between when it is selected (L7 and L5 or B2, L9 and L8, L11 and L10) differ only in
// weight, so that the row doesn't jump.
export const textStyles = StyleSheet.create({
  text_h2: semibold(24, 32),
  text_h3: semibold(22, 28),
  text_h4: semibold(20, 28),
  text_h6: semibold(16, 24),
  text_b1: semibold(18, 24),
  text_b2: semibold(16, 22),
  text_b4: semibold(14, 20),
  text_b5: semibold(14, 20),
  text_b6: regular(14, 20),
  text_l4: semibold(16, 22),
  text_l5: semibold(16, 22),
  text_l6: semibold(16, 22),
  text_l7: regular(16, 22),
  text_l8: semibold(BASE, 20),
  text_l9: regular(BASE, 20),
  text_l10: semibold(12, 18),
  text_l11: regular(12, 18),
  text_l13: semibold(10, 16),
  text_l14: regular(10, 16),
});

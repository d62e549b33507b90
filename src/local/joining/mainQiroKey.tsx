import { StyleSheet } from 'react-native';
import type { SvgProps } from 'react-native-svg';
import { MARGIN, PADDING, Picture } from '../../ui';
import { body, box, circle, type Drawing, dot, solid } from '../../ui/icons/shapes';

const mainQiroKey: Drawing = [
  // The board with its LEDs, a round panel, buttons and the slot
  ...body(box(2, 2, 150, 143, 10), 'BG_LIGHT_BLUE'),
  ...[24, 42, 60].flatMap((x) => body(circle(x, 22, 4), 'GREEN_NORMAL')),
  ...body(circle(66, 73, 30)),
  circle(66, 73, 18),
  dot(66, 73, 3),
  ...[20, 52, 84].flatMap((x) => body(box(x, 118, 22, 14, 4))),
  ...body(box(132, 55, 20, 36, 2), 'BG_QIRO_DARK_BLUE'),
  // The arrow
  solid('M160 73l14-11v7h18v8h-18v7Z', 'LIGHT_BLUE'),
  // The KEY with its plug and its LED
  ...body(box(200, 59, 16, 28, 2), 'YELLOW_LIGHT'),
  'M204 66h8M204 73h8M204 80h8',
  ...body(box(216, 50, 62, 46, 10)),
  ...body(circle(236, 73, 5), 'RED_NORMAL'),
  'M254 65h12M254 73h12M254 81h12',
];

/** Shows where the KEY is plugged into a board. */
export const MainQiroKey = (props: SvgProps) => (
  <Picture drawing={mainQiroKey} viewBox="0 0 281 147" width={281} height={147} {...props} />
);

/** For pages that explain one step with a drawing. */
export const QiroKeyIllustrationStyles = StyleSheet.create({
  page: { paddingHorizontal: PADDING.DEFAULT },
  text: { textAlign: 'center', marginBottom: MARGIN.DEFAULT },
  drawing: { alignSelf: 'center', marginVertical: 40 },
  button: { marginTop: 'auto', marginHorizontal: MARGIN.DEFAULT },
});

import { StyleSheet } from 'react-native';

/** The width of a card and the distance between two snap positions, although the cards stand 216 apart. */
export const CARD_WIDTH = 200;

export const cardStyles = StyleSheet.create({
  carousel: { height: 190, marginTop: 20 },
  card: { width: CARD_WIDTH, marginRight: 16, borderRadius: 8, overflow: 'hidden' },
});

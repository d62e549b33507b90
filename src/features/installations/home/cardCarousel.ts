import { StyleSheet } from 'react-native';

/** Of the carousels that show cards side by side: the cards stand 216 apart, yet come to rest every 200. */
export const CARD_WIDTH = 200;

export const cardStyles = StyleSheet.create({
  carousel: { height: 190, marginTop: 20 },
  card: { width: CARD_WIDTH, marginRight: 16, borderRadius: 8, overflow: 'hidden' },
});

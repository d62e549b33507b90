import { StyleSheet } from 'react-native';
import { MARGIN, PADDING } from '../../ui';

/** Of a screen that asks one question and answers it with a few cards. */
export const choiceStyles = StyleSheet.create({
  title: { marginVertical: 24, marginHorizontal: MARGIN.DEFAULT },
  cards: { gap: PADDING.DEFAULT, paddingHorizontal: PADDING.DEFAULT, paddingBottom: PADDING.DEFAULT },
});

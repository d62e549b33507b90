import { StyleSheet } from 'react-native';
import { MARGIN, PADDING } from '../../ui';

/** For screens that ask one question and offer a few cards as answers. */
export const choiceStyles = StyleSheet.create({
  title: { marginVertical: 24, marginHorizontal: MARGIN.DEFAULT },
  cards: { gap: PADDING.DEFAULT, paddingHorizontal: PADDING.DEFAULT, paddingBottom: PADDING.DEFAULT },
});

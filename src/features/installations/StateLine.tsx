/*
 * Lays out a dot in the given colour beside a text that may wrap.
 */
import { StyleSheet, View } from 'react-native';
import { type Color, MARGIN, Text } from '../../ui';

/** A coloured dot followed by the state's text. */
export const StateLine = ({ color, text }: { color: Color; text: string }) => (
  <View style={styles.line}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <Text type="TEXT_L11" customStyle={styles.text}>
      {text}
    </Text>
  </View>
);

/**
 * The radius is half the dot's side, 5 of 10, which makes it a circle. The text shrinks, so a long
 * one stays inside the row.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: MARGIN.SMALL },
  dot: { width: 10, height: 10, borderRadius: 5 },
  text: { flexShrink: 1 },
});

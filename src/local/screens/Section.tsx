/*
 * Draws grouped menus: a titled card, and pressable rows with a forward arrow to put inside it.
 * The card adds no lines between its children, so the caller places a separator wherever it wants
 * one.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS, ItemCard, MARGIN, PADDING, Text, TitledSection } from '../../ui';

export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <TitledSection title={title} style={styles.section}>
    <View style={styles.card}>{children}</View>
  </TitledSection>
);

export const SectionLink = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <ItemCard rightIcon="forward" iconSize="small" iconColor="black" onPress={onPress} style={styles.row}>
    <Text type="TEXT_L8">{text}</Text>
  </ItemCard>
);

const styles = StyleSheet.create({
  section: { margin: MARGIN.DEFAULT, marginBottom: MARGIN.SMALL },
  card: { borderRadius: 8, backgroundColor: COLORS.BG_TEXT_INPUTS },
  row: { paddingHorizontal: PADDING.DEFAULT },
});

/*
 * Frames a group of samples with a heading and a background, and labels the region by the same
 * name for assistive technology.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS, PADDING, Text } from '../../src/ui';

interface SectionProps {
  name: string;
  /** For components that are made for a dark background. */
  dark?: boolean;
  children: ReactNode;
}

/**
 * The dark style comes last so that its background overrides the white one; when dark is false,
 * React Native skips the entry.
 */
export const Section = ({ name, dark = false, children }: SectionProps) => (
  <View role="region" aria-label={name} style={[styles.section, dark && styles.dark]}>
    <Text type="TEXT_L13" isDarkTheme={dark}>
      {name}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { gap: PADDING.SMALL, padding: PADDING.DEFAULT, backgroundColor: COLORS.WHITE },
  dark: { backgroundColor: COLORS.BG_QIRO },
});

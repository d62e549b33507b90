/*
 * Renders a section's title as a heading for screen readers, with the default margin at both
 * sides.
 */
import { StyleSheet } from 'react-native';
import { MARGIN, Text } from '../../../ui';

export const SectionTitle = ({ children }: { children: string }) => (
  <Text type="TEXT_B1" role="heading" customStyle={styles.title}>
    {children}
  </Text>
);

const styles = StyleSheet.create({ title: { marginHorizontal: MARGIN.DEFAULT } });

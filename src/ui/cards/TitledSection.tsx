/*
 * Stacks a heading and the caller's children with an even gap; the caller's style comes last and
 * can change that gap.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Text } from '../texts/Text';
import { PADDING } from '../theme';

/** A heading above the cards that belong to it. */
export const TitledSection = ({ title, style, children, ...others }: ViewProps & { title: string }) => (
  <View {...others} style={[styles.section, style]}>
    <Text type="TEXT_B2" role="heading">
      {title}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({ section: { gap: PADDING.SMALL } });

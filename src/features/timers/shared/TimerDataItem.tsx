/*
 * Renders one fact about an entry as a row: a round icon, a small title with the description below
 * it, and a separator under the row.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CircleIcon, COLORS, PADDING, RowSeparator, Text } from '../../../ui';

interface TimerDataItemProps {
  iconName: string;
  title: string;
  /**
   * A string gets the standard text style. Anything else is rendered as it is, so such a node has
   * to bring its own `Text` around its words.
   */
  description: ReactNode;
}

export const TimerDataItem = ({ iconName, title, description }: TimerDataItemProps) => (
  <>
    <View style={styles.row}>
      <CircleIcon name={iconName} size="big" color="black" backgroundColor={COLORS.BG_LIGHT_BLUE} style={styles.disc} />
      <View style={styles.texts}>
        <Text type="TEXT_L11" customStyle={styles.title}>
          {title}
        </Text>
        {typeof description === 'string' ? <Text type="TEXT_L7">{description}</Text> : description}
      </View>
    </View>
    <RowSeparator />
  </>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: PADDING.DEFAULT, paddingVertical: PADDING.DEFAULT },
  disc: { width: 44, height: 44 },
  texts: { flex: 1 },
  title: { color: COLORS.PRIMARY_DARK_BLUE_4 },
});

import { StyleSheet, View } from 'react-native';
import { ButtonIcon, COLORS, MARGIN, Text } from '../../../ui';

export interface NumberedItem {
  title: string;
  description: string;
  button?: { iconName: string; onPress: () => void };
}

/** Numbered instructions. The list does not scroll by itself. */
export const NumberedList = ({ list = [] }: { list?: NumberedItem[] }) => (
  <View role="list" style={styles.list}>
    {list.map(({ title, description, button }, index) => (
      <View key={title} role="listitem" style={styles.row}>
        <View style={styles.badge}>
          <Text type="TEXT_B5" maxFontSizeMultiplier={1.4} customStyle={styles.number}>
            {index + 1}
          </Text>
        </View>
        <View style={styles.texts}>
          <Text type="TEXT_B2">{title}</Text>
          <Text customStyle={styles.description}>{description}</Text>
          {button && <ButtonIcon {...button} variant="secondary" iconColorCustom="black" style={styles.button} />}
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { gap: 24 },
  row: { flexDirection: 'row', gap: MARGIN.DEFAULT },
  badge: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: COLORS.BG_LIGHT_BLUE,
  },
  number: { color: COLORS.BLUETTE },
  texts: { flex: 1, gap: 4, paddingTop: 5 },
  description: { color: COLORS.PRIMARY_DARK_BLUE_4 },
  button: { marginLeft: -8 },
});

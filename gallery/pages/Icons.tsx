/*
 * Shows a few icon variants, then a captioned grid of the whole icon set. The grid is read from
 * the keys of ICONS, so a newly registered icon appears without a change here.
 */
import { StyleSheet, View } from 'react-native';
import { CircleIcon, ICONS, Icon, PADDING, Text } from '../../src/ui';
import { Section } from './Section';

/**
 * The signal icon is drawn once for each level from 0 to 4.
 */
export const Icons = () => (
  <Section name="Icon">
    <View style={styles.row}>
      <CircleIcon name="settings" size="statusBig" color="black" />
      <Icon name="notifications" size="big" color="black" hasBadge />
      {[0, 1, 2, 3, 4].map((level) => (
        <Icon key={level} name="signal" size="big" level={level} />
      ))}
    </View>
    <View style={styles.row}>
      {Object.keys(ICONS).map((name) => (
        <View key={name} style={styles.cell}>
          <Icon name={name} size="big" color="black" />
          <Text type="TEXT_L14" customStyle={styles.name}>
            {name}
          </Text>
        </View>
      ))}
    </View>
  </Section>
);

/**
 * The fixed width keeps the grid columns even, whatever the length of an icon's name.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: PADDING.SMALL },
  cell: { width: 72, alignItems: 'center' },
  name: { textAlign: 'center' },
});

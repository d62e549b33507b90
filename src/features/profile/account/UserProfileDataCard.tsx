/*
 * Shows a labelled value in a row that, unless told otherwise, copies the value to the clipboard
 * when pressed.
 */
import { StyleSheet, View } from 'react-native';
import { copyToClipboard } from '../../../platform/clipboard';
import { CircleIcon, COLORS, Icon, Text, Touchable } from '../../../ui';

interface UserProfileDataCardProps {
  label: string;
  value: string;
  iconName: string;
  copyEnable?: boolean;
  bottomBorder?: boolean;
}

export const UserProfileDataCard = ({
  label,
  value,
  iconName,
  copyEnable = true,
  bottomBorder = true,
}: UserProfileDataCardProps) => {
  // Without copying the row is a plain `View` that does not react to a press. The handler and the
  // copy icon depend on the same flag, so that the icon appears only where a press copies.
  const Row = copyEnable ? Touchable : View;

  return (
    <Row
      {...(copyEnable && { onPress: () => copyToClipboard(value) })}
      style={[styles.row, bottomBorder && styles.border]}
    >
      <CircleIcon name={iconName} size="medium" backgroundColor={COLORS.BG_LIGHT_BLUE} />
      <View style={styles.texts}>
        <Text type="TEXT_L11">{label}</Text>
        <Text type="TEXT_B4">{value}</Text>
      </View>
      {copyEnable && <Icon name="copy" size="small" color="gray" />}
    </Row>
  );
};

const styles = StyleSheet.create({
  row: { minHeight: 62, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
  border: { borderBottomWidth: 1, borderBottomColor: COLORS.SEPARATOR },
  texts: { flex: 1 },
});

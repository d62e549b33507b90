import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { fieldStyles, Icon, type IconColor, MARGIN, Text, Touchable, type TouchableProps } from '../../../ui';

interface PickerFieldProps extends Omit<TouchableProps, 'children'> {
  icon?: string;
  iconColor?: IconColor;
  text?: string;
  /** Shown at the right end */
  children?: ReactNode;
}

/** A row that looks like a form field and opens another screen for the choice. */
export const PickerField = ({ icon, iconColor = 'black', text, children, style, ...others }: PickerFieldProps) => (
  <Touchable {...others} style={[fieldStyles.field, styles.field, style]}>
    <Icon name={icon} size="big" color={iconColor} />
    <Text type="TEXT_L7" numberOfLines={1} customStyle={styles.text}>
      {text}
    </Text>
    {children}
  </Touchable>
);

const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', gap: MARGIN.SMALL, paddingTop: 0 },
  text: { flexShrink: 1, maxWidth: '70%', marginRight: 'auto' },
});

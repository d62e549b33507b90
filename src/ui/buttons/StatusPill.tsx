import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Touchable, touchSlop } from '../controls/Touchable';
import { Text } from '../texts/Text';
import type { Color, TextTypes } from '../theme';

export interface StatusPillProps {
  text?: string;
  textType?: TextTypes;
  backgroundColor: Color;
  color: Color;
  disabled?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /** Style of the pressable area inside the pill. */
  contentStyle?: StyleProp<ViewStyle>;
}

/** A short status on a coloured background. */
export const StatusPill = ({
  text,
  textType = 'TEXT_L10',
  backgroundColor,
  color,
  disabled,
  onPress,
  style,
  contentStyle,
}: StatusPillProps) => {
  // Without `onPress` the pill is a plain View, so that a press reaches the row around it.
  const Content = onPress ? Touchable : View;

  return (
    <View style={[styles.pill, { backgroundColor }, style]}>
      <Content
        {...(onPress && { disabled, onPress, hitSlop: touchSlop(44, 22) })}
        style={[styles.content, contentStyle]}
      >
        <Text type={textType} customStyle={[styles.label, { color }]}>
          {text}
        </Text>
      </Content>
    </View>
  );
};

const styles = StyleSheet.create({
  pill: { maxWidth: '100%', alignSelf: 'flex-start', borderRadius: 20 },
  content: { paddingVertical: 2, paddingHorizontal: 10, borderRadius: 15 },
  label: { textAlign: 'center' },
});

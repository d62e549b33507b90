/*
 * Shows one of two icons in a bordered circle. The icon stands at the bottom and is clipped by the
 * round edge, and the caller's `style` comes last, so it overrides the defaults.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { COLORS, Icon } from '../../ui';

/** An icon in place of a person's photograph. */
export const Portrait = ({ icon, style }: { icon: 'client' | 'technician'; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.circle, style]}>
    <Icon name={icon} size="statusXXXL" color="black" />
  </View>
);

const styles = StyleSheet.create({
  circle: {
    width: 110,
    height: 110,
    alignItems: 'center',
    justifyContent: 'flex-end',
    overflow: 'hidden',
    borderRadius: 55,
    borderWidth: 2,
    borderColor: COLORS.WHITE,
    backgroundColor: COLORS.BG_GREY,
  },
});

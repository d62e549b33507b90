/*
 * Places up to four small disc icons over the corners of a padded square that holds the central
 * icon. The corner names tie everything together: each one is a prop, a React key and a style.
 */
import { StyleSheet, View } from 'react-native';
import { CircleIcon } from './CircleIcon';
import { Icon, type IconProps } from './Icon';

interface IconWithSideIconProps {
  centerIcon: IconProps;
  topLeftIcon?: IconProps;
  topRightIcon?: IconProps;
  bottomLeftIcon?: IconProps;
  bottomRightIcon?: IconProps;
}

/**
 * Each name must exist both as a prop and as a key in `styles`.
 */
const CORNERS = ['topLeftIcon', 'topRightIcon', 'bottomLeftIcon', 'bottomRightIcon'] as const;

/** An icon with small badges at its corners. */
export const IconWithSideIcon = ({ centerIcon, ...badges }: IconWithSideIconProps) => (
  <View style={styles.square}>
    <Icon {...centerIcon} />
    {CORNERS.map((corner) => {
      const badge = badges[corner];
      // The badge's own props follow the default size, and its `style` follows the corner's, so a
      // caller can resize or shift a single badge.
      return badge && <CircleIcon key={corner} size="statusSmall" {...badge} style={[styles[corner], badge.style]} />;
    })}
  </View>
);

const INSET = 2;

const styles = StyleSheet.create({
  square: { alignSelf: 'center', padding: 8 },
  topLeftIcon: { position: 'absolute', top: INSET, left: INSET },
  topRightIcon: { position: 'absolute', top: INSET, right: INSET },
  bottomLeftIcon: { position: 'absolute', bottom: INSET, left: INSET },
  bottomRightIcon: { position: 'absolute', bottom: INSET, right: INSET },
});

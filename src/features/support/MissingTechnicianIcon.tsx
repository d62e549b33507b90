/*
 * Draws a technician icon with a warning tag that is positioned against the wrapping View, 4
 * points beyond its right edge.
 */
import { StyleSheet, View } from 'react-native';
import { CircleIcon, IconStatusTag } from '../../ui';

export const MissingTechnicianIcon = () => (
  <View>
    <CircleIcon name="technician" size="statusXL" color="black" style={styles.circle} />
    <IconStatusTag status="warning" size="statusSmall" style={styles.badge} />
  </View>
);

const styles = StyleSheet.create({
  circle: { width: 70, height: 70 },
  badge: { position: 'absolute', top: 0, right: -4 },
});

import { StyleSheet } from 'react-native';
import { COLORS, Separator } from '../../ui';

/** Between the rows of the automations' lists. */
export const ThinLine = () => <Separator margin={false} style={styles.line} />;

const styles = StyleSheet.create({ line: { backgroundColor: COLORS.SEPARATOR } });

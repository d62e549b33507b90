import { StyleSheet, Text, View } from 'react-native';
import { settingsProblem } from '../../platform/settings';

/** Replaces the app when it was built with wrong settings. Only developers see it, so it is not translated. */
export const SettingsProblem = () => (
  <View style={styles.screen}>
    <Text selectable>{settingsProblem}</Text>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', padding: 32, backgroundColor: 'white' },
});

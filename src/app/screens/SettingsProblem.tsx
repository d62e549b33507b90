import { StyleSheet, Text, View } from 'react-native';
import { settingsProblem } from '../../platform/settings';

/** In the place of the app, for whoever built it wrongly. No user ever sees it, so it is not translated. */
export const SettingsProblem = () => (
  <View style={styles.screen}>
    <Text selectable>{settingsProblem}</Text>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', padding: 32, backgroundColor: 'white' },
});

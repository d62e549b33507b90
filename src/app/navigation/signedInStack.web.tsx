import { lazy, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { CircularProgressIndicator } from '../../ui';

const Loaded = lazy(async () => ({ default: (await import('./MainStack')).MainStack }));

/**
 * In a browser the code for logged-in users loads only after the login. From `npm start` that takes a minute the first
 * time, because it is bundled only then.
 */
export const MainStack = () => (
  <Suspense
    fallback={
      <View style={styles.loading}>
        <CircularProgressIndicator />
      </View>
    }
  >
    <Loaded />
  </Suspense>
);

const styles = StyleSheet.create({ loading: { flex: 1, alignItems: 'center', justifyContent: 'center' } });

/*
 * Starts the panel's reading loop when the screen gains focus and stops it when focus is lost or
 * the screen unmounts. Each code read becomes a tag in the store, which renders the screen again
 * with a higher count.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { COLORS } from '../../../ui';
import type { VykaStackProps } from '../routes';
import { PulsingReader } from './PulsingReader';
import { ReadingStep } from './ReadingStep';
import { useTag } from './useTag';
import { leaveForOpener, READING_STEP } from './wizard';

/** Reads tags with the panel's own reader while the screen is focused. */
export const TagAddLocal = ({ navigation, route }: VykaStackProps<VykaStackScreen.TAG_ADD_LOCAL>) => {
  // Only `tag`, the template, is split off; the recap gets the other parameters and takes the tags
  // from the store.
  const { tag, ...params } = route.params;
  const isFocused = useIsFocused();
  const { tags, startAcquire, stopAcquire, onAbortPress } = useTag({ deviceId: params.device.id });

  // As an effect event, this sees the latest template without being a dependency. Otherwise a
  // render after a read tag could restart the loop. The returned `stopAcquire` becomes the
  // effect's cleanup.
  const read = useEffectEvent(() => {
    startAcquire(tag);
    return stopAcquire;
  });
  useEffect(() => (isFocused ? read() : undefined), [isFocused]);

  return (
    <View style={styles.screen}>
      <ReadingStep
        count={tags.length}
        onBack={navigation.goBack}
        onAbort={() => onAbortPress(() => leaveForOpener(navigation, params, READING_STEP))}
        onDone={() => navigation.navigate(VykaStackScreen.TAG_ADD_RECAP, params)}
      >
        <PulsingReader />
      </ReadingStep>
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: COLORS.WHITE } });

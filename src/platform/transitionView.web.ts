import { View } from 'react-native';
import type Animated from 'react-native-reanimated';

// A browser moves by itself what changes its place.
export const TransitionView = View as unknown as typeof Animated.View;

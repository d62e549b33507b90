import { Fragment } from 'react';
import { ScrollView, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';

// A browser on a desk has no keyboard on its screen, and one on a phone makes room for it by itself.
export {
  Fragment as KeyboardProvider,
  ScrollView as KeyboardAwareScrollView,
  View as KeyboardAvoidingView,
  View as KeyboardStickyView,
};
export const KeyboardController = { isVisible: () => false };
export const useReanimatedKeyboardAnimation = () => ({ height: useSharedValue(0), progress: useSharedValue(0) });

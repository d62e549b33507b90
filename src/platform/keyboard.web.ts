import { Fragment } from 'react';
import { ScrollView, View } from 'react-native';

// A browser on a desk has no keyboard on its screen, and one on a phone makes room for it by itself.
export {
  Fragment as KeyboardProvider,
  ScrollView as KeyboardAwareScrollView,
  View as KeyboardAvoidingView,
  View as KeyboardStickyView,
};
export const KeyboardController = { isVisible: () => false, dismiss: async () => {} };

const NO_KEYBOARD = { height: { value: 0 }, progress: { value: 0 } };
export const useReanimatedKeyboardAnimation = () => NO_KEYBOARD;

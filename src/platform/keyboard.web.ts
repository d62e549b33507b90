import { Fragment } from 'react';
import { ScrollView, View } from 'react-native';

// A desktop browser has no on-screen keyboard, and a browser on a phone makes room for the keyboard itself.
export {
  Fragment as KeyboardProvider,
  ScrollView as KeyboardAwareScrollView,
  View as KeyboardAvoidingView,
  View as KeyboardStickyView,
};
export const KeyboardController = { isVisible: () => false, dismiss: async () => {} };

const NO_KEYBOARD = { height: { value: 0 }, progress: { value: 0 } };
export const useReanimatedKeyboardAnimation = () => NO_KEYBOARD;

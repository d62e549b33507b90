// In a browser, gestures need no root view. Without one, the gesture library is loaded only with the first gesture.
export { View as GestureRoot } from 'react-native';

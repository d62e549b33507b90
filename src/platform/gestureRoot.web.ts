// A browser's gestures need no root, so the library is loaded with the first of them.
export { View as GestureRoot } from 'react-native';

import type { StyleProp, ViewStyle } from 'react-native';

export interface HtmlViewProps {
  /** A whole HTML page. Its scripts never run, and its links only call `onLinkPress`. */
  html: string;
  onLinkPress: (address: string) => void;
  style?: StyleProp<ViewStyle>;
}

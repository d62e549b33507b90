import type { StyleProp, ViewStyle } from 'react-native';

export interface HtmlViewProps {
  /** A whole page. Its scripts never run, and its links lead out of the view. */
  html: string;
  onLinkPress: (address: string) => void;
  style?: StyleProp<ViewStyle>;
}

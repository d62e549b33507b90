import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewProps {
  address: string;
  content?: 'page' | 'pdf' | 'video';
  /** Nothing of the visit is kept. */
  incognito?: boolean;
  onLoadStart?: () => void;
  /** Also follows a failed load. */
  onLoadEnd?: (pageTitle: string) => void;
  onError?: (failure: object) => void;
  style?: StyleProp<ViewStyle>;
}

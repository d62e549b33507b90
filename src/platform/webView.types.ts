import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewProps {
  address: string;
  content?: 'page' | 'pdf' | 'video';
  /** Keeps no data of the visit. */
  incognito?: boolean;
  onLoadStart?: () => void;
  /** Also called after a failed load. */
  onLoadEnd?: (pageTitle: string) => void;
  onError?: (failure: object) => void;
  style?: StyleProp<ViewStyle>;
}

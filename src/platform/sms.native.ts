import { Linking } from 'react-native';
import type { OpenSmsLink } from './sms.types';

// A blank or a line feed makes a link invalid on iOS: up to iOS 16 it opens nothing, later its "%" are escaped again.
const INVALID_IN_LINKS = /[^\w\-.~:/?@!$&'()*+,;=%]+/g;

// Android answers "no" when it is asked beforehand whether it can, unless the manifest names the scheme.
export const openSmsLink: OpenSmsLink = (link) => Linking.openURL(link.replace(INVALID_IN_LINKS, encodeURIComponent));

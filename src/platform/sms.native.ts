import { Linking } from 'react-native';
import type { OpenSmsLink } from './sms.types';

// A space or a line feed makes a link invalid on iOS: up to iOS 16 it opens nothing, later versions escape its "%"
// again.
const INVALID_IN_LINKS = /[^\w\-.~:/?@!$&'()*+,;=%]+/g;

// No `canOpenURL` before: on Android it returns false unless the manifest declares the scheme.
export const openSmsLink: OpenSmsLink = (link) => Linking.openURL(link.replace(INVALID_IN_LINKS, encodeURIComponent));

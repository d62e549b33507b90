import { Linking } from 'react-native';
import type { OpenSmsLink } from './sms.types';

// Android answers "no" when it is asked beforehand whether it can, unless the manifest names the scheme.
export const openSmsLink: OpenSmsLink = (link) => Linking.openURL(link);

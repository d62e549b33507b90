import { setStringAsync } from 'expo-clipboard';
import { warning } from './logger';

/** Never raises: a browser may refuse. */
export const copyToClipboard = (text: string) =>
  setStringAsync(text).catch((failure) => warning({ file: 'clipboard', functionName: 'copyToClipboard' }, failure));

import { setStringAsync } from 'expo-clipboard';
import { warning } from './logger';

/** Never rejects, although a browser may refuse to copy. */
export const copyToClipboard = (text: string) =>
  setStringAsync(text).catch((failure) => warning({ file: 'clipboard', functionName: 'copyToClipboard' }, failure));

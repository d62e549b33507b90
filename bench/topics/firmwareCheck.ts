/*
 * Reports the longest block of the page's firmware check against 50 ms.
 */
import { ms, type Topic } from '../topic';

export const measure: Topic = async ({ inPage }) => {
  const { longestBlock } = await inPage('firmwareCheck');
  return [['longest block while 500 firmware files are checked', ms(longestBlock), '50 ms']];
};

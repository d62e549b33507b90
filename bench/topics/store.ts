/*
 * Takes its figures from three measurements in the page, run one after the other so that they do
 * not slow each other down.
 */
import { ms, ratio, type Topic } from '../topic';

export const measure: Topic = async ({ inPage }) => {
  const { longestBlockWhileWriting } = await inPage('persistence');
  const { samePoll, comparison, drawingsAfterSamePoll, drawingsAfterOneChange } = await inPage('polling');
  const { treeAmongMany, treeAmongFew } = await inPage('trees');
  // In the last row, 1 means that finding a device takes no longer among more installations.
  return [
    ['longest block while 10,000 devices are written', ms(longestBlockWhileWriting), '16 ms'],
    [
      `unchanged poll of 10,000 devices (${ms(samePoll)}) : deep comparison (${ms(comparison)})`,
      ratio(samePoll, comparison),
      '2',
    ],
    ['rows drawn again by an unchanged poll', drawingsAfterSamePoll, '0'],
    ['rows drawn again by one changed device', drawingsAfterOneChange, '1'],
    ['device found in its tree among 2,000 installations : among 20', ratio(treeAmongMany, treeAmongFew), '1'],
  ];
};

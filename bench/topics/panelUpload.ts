/*
 * Compares a 1 MB upload with a bare exchange and with a tenth of it, where strict proportion
 * would give 10.
 */
import { ms, ratio, type Topic } from '../topic';

export const measure: Topic = async ({ inPage }) => {
  const { tenth, whole, bare } = await inPage('panelUpload');
  return [
    [`1 MB to an entry panel (${ms(whole)}) : bare exchange of its frames (${ms(bare)})`, ratio(whole, bare), '1.5'],
    ['1 MB to an entry panel : a tenth of it', ratio(whole, tenth), '12'],
  ];
};

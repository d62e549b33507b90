/*
 * Compares a 2 MB upload with a bare exchange. Blocks of 512 bytes make 4,096, and TFTP ends with
 * an empty one after a full last block, hence 4,097.
 */
import { ms, ratio, type Topic } from '../topic';

export const measure: Topic = async ({ inPage }) => {
  const { hook, drawings, bare } = await inPage('tftpUpload');
  return [
    [`2 MB by TFTP (${ms(hook)}) : bare exchange of its datagrams (${ms(bare)})`, ratio(hook, bare), '1.5'],
    ['drawings of the screen during those 4,097 blocks', drawings, '30'],
  ];
};

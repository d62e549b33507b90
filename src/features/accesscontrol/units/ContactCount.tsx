import { Chip, chipVariantOf } from '../../../ui';
import { MAX_UNIT_NUMBER } from '../data';

/** The length of a unit's call list, and its maximum. */
export const ContactCount = ({ count }: { count: number }) => (
  <Chip variant={chipVariantOf(count)} leftIcon={{ name: 'address-book' }}>{`${count}/${MAX_UNIT_NUMBER}`}</Chip>
);

import { Chip, chipVariantOf } from '../../../ui';
import { MAX_UNIT_NUMBER } from '../data';

/** How full the call list of a unit is. */
export const ContactCount = ({ count }: { count: number }) => (
  <Chip variant={chipVariantOf(count)} leftIcon={{ name: 'address-book' }}>{`${count}/${MAX_UNIT_NUMBER}`}</Chip>
);

/*
 * Shows a time slice or a special period as a card with its name and up to two lines of
 * description, picking the icon by the record's type.
 */
import { StyleSheet } from 'react-native';
import type { VykaTimeslice } from '../../../domain/records/accessControl';
import { COLORS, ItemCard, type ItemCardProps, PADDING, Text } from '../../../ui';
import { TimesliceType } from '../data';

interface TimesliceItemProps extends ItemCardProps {
  timeslice: VykaTimeslice;
  firstDescription?: string;
  secondDescription?: string;
}

/**
 * The double negation turns an empty text into false, which renders nothing, instead of returning
 * a bare string outside a Text.
 */
const Line = ({ text }: { text?: string }) =>
  !!text && (
    <Text type="TEXT_L11" numberOfLines={2} customStyle={styles.line}>
      {text}
    </Text>
  );

/**
 * The remaining card props are spread first, so the icon settings here win over a caller's, while
 * style is merged.
 */
export const TimesliceItem = ({
  timeslice,
  firstDescription,
  secondDescription,
  style,
  ...others
}: TimesliceItemProps) => (
  <ItemCard
    {...others}
    leftIcon={timeslice.Type === TimesliceType.SpecialPeriod ? 'stars' : 'timer'}
    iconSize="big"
    iconColor="black"
    style={[styles.card, style]}
  >
    <Text type="TEXT_B2">{timeslice.Name}</Text>
    <Line text={firstDescription} />
    <Line text={secondDescription} />
  </ItemCard>
);

const styles = StyleSheet.create({
  card: { gap: 4, paddingHorizontal: PADDING.DEFAULT },
  line: { color: COLORS.PRIMARY_DARK_BLUE_4 },
});

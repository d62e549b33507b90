/*
 * Turns records of title and value into ItemCard rows on a shared rounded ground. Items without a
 * value are filtered out first, so positions and separators count only the rows that are shown.
 * What Row doesn't draw itself, such as the press handler and the right icon, it hands on to
 * ItemCard.
 */
import { Fragment } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { copyToClipboard } from '../../platform/clipboard';
import { RowSeparator } from '../lists/Separator';
import { Text } from '../texts/Text';
import { COLORS, type Color, PADDING } from '../theme';
import { ItemCard } from './ItemCard';

export interface ItemCardListItem {
  /**
   * Also the React key of the row, so two shown items must not have the same title. An item
   * without a title uses its position.
   */
  title?: string;
  /** An item without a value is not shown. */
  value?: string | null;
  description?: string | null;
  onPress?: () => void;
  disabled?: boolean;
  rightIcon?: string;
  /** Colour of a dot before the title. */
  badgeColor?: Color;
  /** Shows the value as dots and hides the description. */
  password?: boolean;
}

/** A row that copies its value when it is pressed. */
export const rowToCopy = (title: string, value = ''): ItemCardListItem => ({
  title,
  value,
  rightIcon: 'copy',
  // Copies the value itself, so the real text is copied even if the caller adds password to the
  // item.
  onPress: () => copyToClipboard(value),
});

/**
 * The badge sits inside the title row, so it needs a title to appear. A password of "abcd" is
 * shown as four dots, which means its length stays visible.
 */
const Row = ({ title, value, description, badgeColor, password, ...card }: ItemCardListItem) => (
  <ItemCard {...card} iconSize="small" iconColor="black" style={styles.row}>
    {!!title && (
      <View style={styles.titleRow}>
        {badgeColor && <View testID="badge" style={[styles.badge, { backgroundColor: badgeColor }]} />}
        <Text type="TEXT_L11" customStyle={styles.secondary}>
          {title}
        </Text>
      </View>
    )}
    <Text type="TEXT_L8">{password ? '•'.repeat(value?.length ?? 0) : value}</Text>
    {!password && !!description && (
      <Text type="TEXT_L11" numberOfLines={4} customStyle={styles.secondary}>
        {description}
      </Text>
    )}
  </ItemCard>
);

/** The details of a device, a row for each. */
export const ItemCardList = ({ listItems, style, ...others }: ViewProps & { listItems: ItemCardListItem[] }) => (
  <View {...others} style={[styles.list, style]}>
    {listItems
      .filter(({ value }) => value)
      .map((item, position) => (
        <Fragment key={item.title || position}>
          {position > 0 && <RowSeparator />}
          <Row {...item} />
        </Fragment>
      ))}
  </View>
);

const styles = StyleSheet.create({
  list: { borderRadius: 8, backgroundColor: COLORS.BG_TEXT_INPUTS },
  row: { paddingVertical: 12, paddingHorizontal: PADDING.DEFAULT },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  badge: { width: 8, height: 8, borderRadius: 4 },
  secondary: { flexShrink: 1, color: COLORS.PRIMARY_DARK_BLUE_4 },
});

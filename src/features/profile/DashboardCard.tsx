/*
 * Draws a pressable card with a picture, a heading and counts. `useLayout` turns the type and the
 * value into a layout, and the component draws just that, so a new kind of card needs a case there
 * and an entry in `sizes`. A combination without a layout still gives a pressable card, but an
 * empty one.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../i18n/i18n';
import { SCREEN_WIDTH } from '../../platform/phone';
import { COLORS, MARGIN, Picture, Text, Touchable, type TouchableProps } from '../../ui';
import { DASHBOARD_GRID, dashboardPictures } from './dashboardPictures';

export type DashboardCardType =
  | 'ticket'
  | 'installations'
  | 'contacts'
  | 'gateway-qiro-key'
  | 'user-profile-tickets'
  | 'user-profile-qirokey'
  | 'user-profile-qirokey-offline';

/**
 * The card is memoized with a shallow comparison, so a pair or a handler that the parent creates
 * anew in each render draws the card again.
 */
export interface DashboardCardProps extends Omit<TouchableProps, 'children'> {
  type: DashboardCardType;
  /** A count, undefined while it is unknown. For installations a pair: the local and the connected ones */
  value?: number | readonly [local: number, connected: number];
  title?: string;
}

type Count = number | '-';

/**
 * `count` stands alone above the heading, while each of the `counters` is a row below it with a
 * label of its own. The label also serves as the row's key, so it has to be unique within a card.
 */
interface Layout {
  picture: keyof typeof dashboardPictures;
  count?: Count;
  heading?: string;
  counters?: { label: string; count: Count }[];
}

const useLayout = ({ type, value, title }: DashboardCardProps): Layout | undefined => {
  const { t } = useTranslation();

  // Only installations take a pair; another type with a pair gets no layout. Installations without
  // a pair, even while the value is undefined, go on to the default below and leave the card
  // empty.
  if (typeof value === 'object') {
    if (type !== 'installations') return undefined;
    const [local, connected] = value;
    return {
      picture: 'installation-card',
      heading: title,
      counters: [
        { label: t('HOME.DASHBOARD_CARD.INSTALLATION_LOCAL'), count: local },
        { label: t('HOME.DASHBOARD_CARD.INSTALLATION_CONNECTED'), count: connected },
      ],
    };
  }

  // `??` replaces only a missing value: 0 stays 0, while undefined becomes a dash.
  const count = value ?? '-';
  switch (type) {
    case 'ticket':
      return {
        picture: 'answered-tickets',
        heading: title,
        counters: [{ label: t('HOME.DASHBOARD_CARD.ANSWERED_TICKETS_OPENED'), count }],
      };
    case 'contacts':
      return {
        picture: 'gateway-keys-card',
        heading: title,
        counters: [{ label: t('HOME.DASHBOARD_CARD.CONTACTS'), count }],
      };
    // The heading is fixed here, so a `title` passed to this card is not shown.
    case 'gateway-qiro-key':
      return {
        picture: 'gateway-keys-card',
        heading: 'QIRO Key',
        counters: [{ label: 'QIRO Key', count }],
      };
    case 'user-profile-tickets':
      return { picture: 'answered-tickets', count, heading: title };
    // Both types share a layout and differ only in size: the offline card is twice as wide.
    case 'user-profile-qirokey':
    case 'user-profile-qirokey-offline':
      return { picture: 'gateway-keys-card', count, heading: title };
    default:
      return undefined;
  }
};

// Each digit widens the count and leaves less room for its label.
const DIGIT_WIDTH = 13;

/** A card with a count. A press opens what is counted. */
export const DashboardCard = memo((props: DashboardCardProps) => {
  // `type`, `value` and `title` are kept away from the `Touchable`. `style` is taken out so that
  // it can be applied last, where it overrides the card's own look and size.
  const { type, value, title, style, ...others } = props;
  const layout = useLayout(props);

  return (
    <Touchable {...others} style={[styles.card, sizes[type], style]}>
      {layout && (
        <>
          <Picture drawing={dashboardPictures[layout.picture]} viewBox={DASHBOARD_GRID} style={styles.picture} />
          {layout.count !== undefined && (
            <Text type="TEXT_H3" customStyle={styles.dark}>
              {layout.count}
            </Text>
          )}
          <Text type="TEXT_L9" isDarkTheme>
            {layout.heading}
          </Text>
          {layout.counters?.map(({ label, count }) => (
            <View key={label} style={styles.counter}>
              <View style={[styles.count, { minWidth: DIGIT_WIDTH * String(count).length }]}>
                <Text type="TEXT_H3" customStyle={styles.dark}>
                  {count}
                </Text>
              </View>
              <View style={styles.label}>
                <Text type="TEXT_L10" numberOfLines={1} adjustsFontSizeToFit customStyle={styles.dark}>
                  {label}
                </Text>
              </View>
            </View>
          ))}
        </>
      )}
    </Touchable>
  );
});
// The function inside `memo` has no name of its own, so the developer tools need this one.
DashboardCard.displayName = 'DashboardCard';

/** The height of a small card. Two square cards of this height fill the screen's width, unless the screen is wide. */
export const smallCardHeight = (screenWidth: number) => Math.min(180, (screenWidth - 3 * MARGIN.DEFAULT) / 2);

const BIG = { minHeight: 220 };
/**
 * Worked out once, when the module loads, so a later change of the screen's width does not reach
 * the cards. On a screen 360 wide a small card is 156 high, a square one also 156 wide, and the
 * offline one 312 wide.
 */
const SMALL = { minHeight: smallCardHeight(SCREEN_WIDTH) };
// The padding is for the picture: a heading of three lines makes the card higher instead of overlapping the picture.
const SQUARE = { ...SMALL, width: SMALL.minHeight, paddingBottom: 56 };

/**
 * The `Record` makes the compiler ask for a size whenever a type is added.
 */
const sizes = StyleSheet.create<Record<DashboardCardType, object>>({
  ticket: BIG,
  installations: BIG,
  contacts: SMALL,
  'gateway-qiro-key': SMALL,
  'user-profile-tickets': SQUARE,
  'user-profile-qirokey': SQUARE,
  'user-profile-qirokey-offline': { ...SMALL, width: 2 * SMALL.minHeight },
});

/**
 * The picture is positioned absolutely and takes no room from the texts. A count and its label
 * share their row 1.5 to 2.8, unless the count's minimum width of 13 per character asks for more:
 * 39 for a count of 125.
 */
const styles = StyleSheet.create({
  card: { gap: 10, marginBottom: 14, borderRadius: 8, padding: 18, backgroundColor: COLORS.BG_QIRO },
  picture: { position: 'absolute', right: 0, bottom: 0, width: 96, height: 72 },
  counter: { flexDirection: 'row', alignItems: 'center' },
  count: { flex: 1.5, alignItems: 'center' },
  label: { flex: 2.8, alignItems: 'center', borderRadius: 8, padding: 4, backgroundColor: COLORS.WHITE },
  dark: { color: COLORS.PRIMARY_DARK_BLUE_6 },
});

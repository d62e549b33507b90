/*
 * Draws a card with a list's name and origin, a coloured compatibility chip and the number of
 * board users of each kind. The chip and the capacity depend on an automation, so both are left
 * out when no `deviceId` is given. The counts come from the list itself, while the capacity comes
 * from the store. Two constant tables drive the chip and the count rows.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useAppSelector } from '../../../app/storeHooks';
import { ExportedBuListCompatibility } from '../../../domain/enumerations/boardUsers';
import { installationsSelectors } from '../../../domain/installations';
import type { ExportedBuList } from '../../../domain/records/boardUsers';
import { useTranslation } from '../../../i18n/i18n';
import { Chip, COLORS, MARGIN, PADDING, Text } from '../../../ui';
import { useListOrigin } from './useListOrigin';

const { ALMOST, COMPATIBLE, INCOMPATIBLE, UNKNOWN } = ExportedBuListCompatibility;

/**
 * Keyed by compatibility. `UNKNOWN` maps to undefined on purpose: the card then shows no chip, so
 * a new compatibility value needs an entry here.
 */
const CHIPS = {
  [COMPATIBLE]: { text: 'IMPORT_EXPORT_BU_LIST.COMPATIBLE', ground: COLORS.BG_LIGHT_BLUE, color: COLORS.BLUETTE },
  [ALMOST]: { text: 'IMPORT_EXPORT_BU_LIST.ALMOST_COMPATIBLE', ground: COLORS.YELLOW_LIGHT, color: COLORS.YELLOW_DARK },
  [INCOMPATIBLE]: { text: 'IMPORT_EXPORT_BU_LIST.NOT_COMPATIBLE', ground: COLORS.RED_LIGHT, color: COLORS.RED_DARK },
  [UNKNOWN]: undefined,
} as const;

/**
 * Each `count` is a field name of the list and also the row's React key. An entry added here joins
 * the total, the rows and the check that all counts are present.
 */
const KINDS = [
  { count: 'remoteControls', label: 'IMPORT_EXPORT_BU_LIST.REMOTECONTROLS', color: COLORS.GREEN_NORMAL },
  { count: 'keyboards', label: 'IMPORT_EXPORT_BU_LIST.KEYBOARDS', color: COLORS.YELLOW_NORMAL },
  { count: 'transponders', label: 'IMPORT_EXPORT_BU_LIST.TRANSPONDERS', color: COLORS.RED_NORMAL },
] as const;

interface BuListInfoProps extends ViewProps {
  currentBuList: ExportedBuList;
  /** The automation that the list would be imported into */
  deviceId?: number;
}

/** The contents of a list, and how compatible it is with an automation. */
export const BuListInfo = ({ currentBuList: list, deviceId, style, ...others }: BuListInfoProps) => {
  const { t } = useTranslation();
  const originOf = useListOrigin();
  // Stays falsy without a `deviceId` or while the store has no maximum, and then the total is
  // shown alone.
  const capacity = useAppSelector(
    (state) => deviceId && installationsSelectors.getTransmitterInfo(state, deviceId)?.max,
  );
  // Without an automation there is nothing to be compatible with, so a compatibility stored in the
  // list is ignored.
  const chip = CHIPS[deviceId ? (list.compatibility ?? UNKNOWN) : UNKNOWN];
  // A list that was created offline has no counts.
  const hasCounts = KINDS.every(({ count }) => typeof list[count] === 'number');
  // With 12 remote controls, 3 keyboards and 5 transponders this is 20, shown as "20/100" if the
  // capacity is 100. The fallback to 0 never reaches the screen, because the counts are hidden as
  // soon as one is missing.
  const total = KINDS.reduce((sum, { count }) => sum + (list[count] ?? 0), 0);

  return (
    <View {...others} style={[styles.card, style]}>
      <Text type="TEXT_H4" role="heading">
        {t('IMPORT_EXPORT_BU_LIST.INFO_BU_LIST')}
      </Text>
      <View>
        <Text type="TEXT_B2">{list.name}</Text>
        <Text customStyle={styles.origin}>{originOf(list)}</Text>
      </View>
      {chip && (
        <Chip variant="full" colorContainer={chip.ground} colorText={chip.color} style={styles.chip}>
          {t(chip.text)}
        </Chip>
      )}
      {hasCounts && (
        <View style={styles.counts}>
          <View style={styles.row}>
            <Text type="TEXT_B5" customStyle={styles.label}>
              {t('TRANSMITTER_LIST.TITLE')}
            </Text>
            <Text type="TEXT_B5">{capacity ? `${total}/${capacity}` : total}</Text>
          </View>
          {KINDS.map(({ count, label, color }) => (
            <View key={count} style={styles.row}>
              <View style={[styles.dot, { backgroundColor: color }]} />
              <Text customStyle={styles.label}>{t(label)}</Text>
              <Text>{list[count]}</Text>
            </View>
          ))}
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  card: { gap: MARGIN.SMALL },
  origin: { color: COLORS.PRIMARY_DARK_BLUE_4 },
  chip: { alignSelf: 'flex-start' },
  counts: { gap: MARGIN.SMALL, padding: PADDING.DEFAULT, borderRadius: 8, backgroundColor: COLORS.BG_TEXT_INPUTS },
  row: { flexDirection: 'row', alignItems: 'center', gap: MARGIN.SMALL },
  label: { flex: 1 },
  dot: { width: 8, height: 8, borderRadius: 4 },
});

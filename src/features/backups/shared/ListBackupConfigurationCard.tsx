/*
 * Shows entries as radio rows and keeps the tapped one as a provisional choice. The caller hears
 * of it through `onPress` when the button is pressed, not on each tap. The list component works
 * with string ids and names, so `rowOf` finds the full entry again to draw the date and the radio
 * state.
 */
import { useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { getFormattedLocaleDateAndTimeDate } from '../../../domain/dates';
import { useTranslation } from '../../../i18n/i18n';
import {
  ButtonText,
  COLORS,
  EmptySearch,
  Icon,
  ListItemSelectDrawer,
  MARGIN,
  PADDING,
  Text,
  Touchable,
} from '../../../ui';

export type Choice = { id: number; name?: string; date?: number | string };

interface ListBackupConfigurationCardProps<Entry> extends ViewProps {
  /**
   * The ids must be unique, because both the lookup of a row and the selected mark rely on them.
   */
  data: Entry[];
  /** An index outside `data` selects nothing. */
  selectedIndex?: number;
  buttonText?: string;
  /** Without it there is no button. */
  onPress?: (chosen?: Entry) => void;
}

/** Lets the user choose one backup, template or list. */
export const ListBackupConfigurationCard = <Entry extends Choice>({
  data,
  selectedIndex = -1,
  buttonText,
  onPress,
  style,
  ...others
}: ListBackupConfigurationCardProps<Entry>) => {
  const { t } = useTranslation();
  // `selectedIndex` counts for the first render only; a later change of it or of `data` leaves the
  // choice alone. The default of -1 reads `data[-1]`, which is undefined, so nothing is chosen.
  const [chosen, setChosen] = useState<Entry | undefined>(data[selectedIndex]);

  // Found by identifier, because a search changes the rows' positions.
  const rowOf = (id: string) => {
    // The list received its ids as strings, so the number is converted before the comparison: 7
    // matches "7".
    const entry = data.find((candidate) => String(candidate.id) === id);
    if (!entry) return null;
    // Compares ids, not objects, so the mark survives when `data` is replaced by new objects for
    // the same entries.
    const isChosen = entry.id === chosen?.id;
    return (
      <Touchable role="radio" aria-checked={isChosen} onPress={() => setChosen(entry)} style={styles.row}>
        <View style={styles.texts}>
          <Text type={isChosen ? 'TEXT_L5' : 'TEXT_L7'}>{entry.name}</Text>
          {!!entry.date && <Text customStyle={styles.date}>{getFormattedLocaleDateAndTimeDate(entry.date)}</Text>}
        </View>
        <Icon name={isChosen ? 'selected-radio' : 'empty-radio'} size="big" />
      </Touchable>
    );
  };

  // An entry without a name is listed with an empty description. With no entries the empty view
  // takes the list's place, but the button stays if `onPress` is given.
  return (
    <View {...others} style={[styles.card, style]}>
      {data.length ? (
        <ListItemSelectDrawer
          dataSource={data.map(({ id, name = '' }) => ({ id: String(id), description: name }))}
          customRenderItem={({ item }) => rowOf(item.id)}
        />
      ) : (
        <EmptySearch text="" />
      )}
      {onPress && (
        <View style={styles.footer}>
          <ButtonText onPress={() => onPress(chosen)}>{buttonText ?? t('GLOBAL.CHOOSE')}</ButtonText>
        </View>
      )}
    </View>
  );
};

/**
 * `flexShrink` lets the card become smaller than its content, which React Native does not do by
 * default.
 */
const styles = StyleSheet.create({
  card: { flexGrow: 1, flexShrink: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: MARGIN.SMALL,
    marginHorizontal: MARGIN.DEFAULT,
    paddingVertical: PADDING.SMALL,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.SEPARATOR,
  },
  texts: { flex: 1 },
  date: { color: COLORS.PRIMARY_DARK_BLUE_4 },
  footer: { marginTop: MARGIN.SMALL, paddingHorizontal: PADDING.DEFAULT },
});

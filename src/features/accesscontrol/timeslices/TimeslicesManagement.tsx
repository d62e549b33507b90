/*
 * Shows either the time slices or the special periods of a device, depending on the route's type.
 * The rows, counters, search and refresh come from usePlanning; this screen picks the list that
 * fits the type and words it. Pressing a row or adding both lead to the same form, with or without
 * a record.
 */
import { StyleSheet } from 'react-native';
import { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import type { VykaTimeslice } from '../../../domain/records/accessControl';
import { useTranslation } from '../../../i18n/i18n';
import { COLORS, MARGIN } from '../../../ui';
import { TimesliceType } from '../data';
import { usePlanning } from '../planning/usePlanning';
import type { VykaStackProps } from '../routes';
import { AccessList, percentageOf } from '../shared/AccessList';
import { useIsProgramming } from '../shared/useIsProgramming';
import { TimesliceItem } from './TimesliceItem';

const TEXTS = 'VYKA_TIMESLICE_AND_SPECIAL_PERIODS';

/** The time slices or the special periods of a gateway. Both kinds count towards the same limit. */
export const TimeslicesManagement = ({ navigation, route }: VykaStackProps<VykaStackScreen.TIMESLICES_MANAGEMENT>) => {
  const { device, type } = route.params;
  const { t } = useTranslation();
  const isProgramming = useIsProgramming(device);
  const planning = usePlanning({ deviceId: device.id });
  // The header shows both counters whichever list is open, as two bars and in one description,
  // because the two kinds share their room.
  const { countersTimeslices: slices, countersSpecialPeriods: periods } = planning;
  const isSpecial = type === TimesliceType.SpecialPeriod;
  // The sum is compared with the maximum of the time slices. With 6 slices, 4 periods and a
  // maximum of 10, 10 < 10 is false and adding is off, even if the open list holds only 4 rows.
  const canAdd = !isProgramming && slices.current + periods.current < slices.max;

  // The type goes along even with a record, since the form chooses its sections by the route's
  // type.
  const openForm = (timeslice?: VykaTimeslice) =>
    navigation.navigate(VykaStackScreen.TIMESLICE_ADD_EDIT, { device, timeslice, type });

  const renderRow = (timeslice: VykaTimeslice) => {
    // The description is one string with a bar between its two parts. Splitting yields at least
    // one piece, so first is always there, but second is undefined when there is no bar, hence the
    // optional call. A text such as "A | B" gives "A" and "B" after trimming.
    const [first, second] = planning.getTimesliceDescription(timeslice).split('|');
    return (
      <TimesliceItem
        timeslice={timeslice}
        firstDescription={first.trim()}
        secondDescription={second?.trim()}
        onPress={() => openForm(timeslice)}
        style={styles.row}
      />
    );
  };

  return (
    <AccessList
      header={{
        device,
        title: t(isSpecial ? `${TEXTS}.TITLE_SPECIAL_PERIOD` : `${TEXTS}.TITLE_TIMESLICE`),
        description: t(`${TEXTS}.BAR_COUNTERS`, { timeslice: slices.current, specialperiod: periods.current }),
        totalPercentage: t('VYKA_CONTACT.TOTAL', { num: slices.max }),
        progressPercentage: percentageOf(slices),
        progressSecondBarPercentage: percentageOf(periods),
        barPercentageColor: COLORS.BG_BLUE,
        barPercentage2Color: COLORS.BLUETTE,
        onSearch: planning.onFilterList,
      }}
      name="timeslice"
      items={isSpecial ? planning.specialPeriodsList : planning.timeslicesList}
      keyOf={({ Id }) => String(Id)}
      renderRow={renderRow}
      ItemSeparatorComponent={null}
      emptyText={t(isSpecial ? `${TEXTS}.EMPTY_LIST_SPECIAL_PERIOD` : `${TEXTS}.EMPTY_LIST_TIMESLICE`)}
      isLoading={planning.loaderTimesliceAndSpecialPeriods}
      onRefresh={planning.fetchTimeslicesAndSpecialPeriods}
      onAdd={canAdd ? openForm : undefined}
    />
  );
};

const styles = StyleSheet.create({ row: { marginTop: MARGIN.SMALL } });

/*
 * Holds the draft of a time slice or special period and turns it into what the form shows and may
 * do. The draft starts from the route's record or from defaults for the route's type, and the
 * callbacks change it through edit. Access mode and weekdays are not fields of their own: they are
 * read from and written to bits of Flags and Weekdays. Saving and deleting are passed on to
 * usePlanning.
 */
import { useState } from 'react';
import type { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { getBitAtPosition, resetBitAtBitPosition, setBitAtBitPosition } from '../../../domain/bits';
import { ALLDAY_END_TIME, ALLDAY_START_TIME } from '../../../domain/dates';
import type { VykaTimesliceRequest } from '../../../domain/records/accessControl';
import { useTranslation } from '../../../i18n/i18n';
import { debug } from '../../../platform/logger';
import { useChoiceDrawer } from '../../../ui';
import {
  AccessModeType,
  allWeekdaysSelectedValue,
  noWeekdaysSelectedValue,
  TimesliceFlagsBitMask,
  TimesliceType,
} from '../data';
import {
  fromDateToVYKADateFormatString,
  indexConversion,
  isStartBeforeEnd,
  setHourToDateVYKAC,
} from '../data/accessDates';
import { isAllDay } from '../planning/descriptions';
import { usePlanning } from '../planning/usePlanning';
import type { VykaStackProps } from '../routes';
import { useDraft } from '../shared/useDraft';
import { useIsProgramming } from '../shared/useIsProgramming';
import { windowPropsOf } from '../validity/windowProps';

/**
 * These are bit positions, not masks, so they need a shift before they can be combined into Flags.
 */
const { BitEnable, BitAnnual } = TimesliceFlagsBitMask;

/**
 * A new time slice starts with all days ticked, so it shows no error at first. A special period
 * starts with none, which lacksDays ignores for that type.
 */
const NEW = {
  [TimesliceType.Timeslice]: { Flags: 1 << BitEnable, Weekdays: allWeekdaysSelectedValue },
  [TimesliceType.SpecialPeriod]: { Flags: (1 << BitEnable) | (1 << BitAnnual), Weekdays: noWeekdaysSelectedValue },
};

export const useTimesliceAddEdit = ({ navigation, route }: VykaStackProps<VykaStackScreen.TIMESLICE_ADD_EDIT>) => {
  const { device, timeslice, type } = route.params;
  const { t } = useTranslation();
  const openChoice = useChoiceDrawer();
  const isProgramming = useIsProgramming(device);
  const planning = usePlanning({ deviceId: device.id });

  // Picks just the fields of a request, so that the record's Id stays out of the draft.
  const { DtFrom, DtTo, Flags, Name, Type, Weekdays } = timeslice ?? {
    ...NEW[type],
    DtFrom: fromDateToVYKADateFormatString(planning.defaultStartDate),
    DtTo: fromDateToVYKADateFormatString(planning.defaultEndDate),
    Name: '',
    Type: type,
  };
  const { draft, edit, hasChanged } = useDraft<VykaTimesliceRequest>({ DtFrom, DtTo, Flags, Name, Type, Weekdays });
  // Read from the draft only at the start, then set by the switch alone. Deriving it each time
  // would keep the switch on for a record opened as a whole day, since switching off restores that
  // record's own times.
  const [isWholeDay, setWholeDay] = useState(isAllDay(draft));

  const switchWholeDay = (isOn: boolean) => {
    const wholeDay = {
      DtFrom: setHourToDateVYKAC(draft.DtFrom, ALLDAY_START_TIME) ?? draft.DtFrom,
      DtTo: setHourToDateVYKAC(draft.DtTo, ALLDAY_END_TIME) ?? draft.DtTo,
    };
    // Switching off goes back to the window the form started from, not to hours edited before
    // switching on.
    edit(isOn ? wholeDay : { DtFrom, DtTo });
    setWholeDay(isOn);
  };

  // One flag bit holds the access mode: set means allow, clear means deny.
  const modeId = getBitAtPosition(draft.Flags, BitEnable) ? AccessModeType.Allow : AccessModeType.Deny;
  const accessMode = planning.accessModeSelectList.find(({ id }) => id === modeId);

  // Changes a single bit, so that the other flags, such as BitAnnual, keep their value.
  const onChangeAccessMode = (id: string) => {
    if (id === AccessModeType.Allow) edit({ Flags: setBitAtBitPosition(draft.Flags, BitEnable) });
    else if (id === AccessModeType.Deny) edit({ Flags: resetBitAtBitPosition(draft.Flags, BitEnable) });
    else
      debug({
        file: 'timeslice-add-edit',
        functionName: 'onChangeAccessMode',
        message: `Access mode type ${id} is unknown!`,
      });
  };

  const lacksDays = type === TimesliceType.Timeslice && draft.Weekdays === noWeekdaysSelectedValue;
  // Both ends must be filled before they are compared; an empty one already blocks saving.
  const hasWindow = !!draft.DtFrom && !!draft.DtTo && isStartBeforeEnd(draft.DtFrom, draft.DtTo);

  return {
    draft,
    edit,
    daysOfWeek: planning.daysOfWeek,
    // The exclusive or flips one day and leaves the others. If the index converts to bit 3,
    // 0111110 becomes 0110110, and a second press brings it back.
    toggleDay: (index: number) => edit({ Weekdays: draft.Weekdays ^ (1 << indexConversion(index)) }),
    lacksDays,
    isWholeDay,
    switchWholeDay,
    windowProps: windowPropsOf(draft, (end, moment) => moment && edit({ [end]: moment })),
    accessModeLabel: accessMode?.description,
    chooseAccessMode: () =>
      openChoice({
        title: t('VYKA_TIMESLICE_AND_SPECIAL_PERIODS.SELECT_ACCESS_MODE_DRAWER_TITLE'),
        options: planning.accessModeSelectList,
        selected: accessMode,
        onChoice: ({ id }) => onChangeAccessMode(id),
      }),
    canSave: !isProgramming && !!draft.Name && hasWindow && !lacksDays && hasChanged,
    // The record as it was opened goes along with the draft; it is undefined when a new one is
    // added.
    save: () => planning.onAddEditTimeslicePress(draft, timeslice),
    openMenu:
      timeslice && !isProgramming ? () => planning.openDeleteDrawer(false, timeslice.Id, navigation.goBack) : undefined,
  };
};

/*
 * Shows the editor of a special day, both for a new one and for a stored one. The values and their
 * changes go through `useNewSpecialDay`, and this screen maps them to controls. The mode shapes
 * the form: the custom mode adds the switch for all day and the two time fields, while a date is
 * enough for the others.
 */
import type { TimersStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { BVQDefines } from '../../../platform/boardServices';
import { Inputs, InputTypes, TabBar, useBottomSheet } from '../../../ui';
import { DateUiPicker } from '../../../ui/pickers';
import type { TimersStackProps } from '../routes';
import { EditorSection, EntryEditor } from '../shared/EntryEditor';
import { TimeWindowFields } from '../shared/TimeWindowFields';
import { useNewSpecialDay } from './useNewSpecialDay';

const { DISABLED, ENABLED, CUSTOM } = BVQDefines.SpecialDaysMode;

/**
 * Sets the order of the tabs. The tab bar works with indexes, so modes are translated through this
 * array in both directions: pressing the third tab sets `CUSTOM`, and a draft with `CUSTOM`
 * selects index 2.
 */
const MODES = [
  { mode: DISABLED, label: 'TIMER.DISABLE' },
  { mode: ENABLED, label: 'TIMER.ENABLE' },
  { mode: CUSTOM, label: 'TIMER.CUSTOMIZE' },
] as const;

/**
 * A route without `position` means a new day. The title compares with `undefined` because 0 is a
 * position too, and a plain truth test would take it for a new day.
 */
export const NewTimerSpecialDays = ({ route }: TimersStackProps<TimersStackScreen.NEW_TIMER_SPECIAL_DAYS>) => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  const { mode, isCustom, date, window, isAllDay, setAllDay, change, canSave, save } = useNewSpecialDay(route.params);

  const chooseDate = () =>
    open({
      title: t('TIMER.DATE_SELECTION'),
      content: (
        <DateUiPicker
          date={date}
          onPress={(picked) => {
            // Alters only the draft. The stored day stays as it is until the save button is
            // pressed.
            change({ date: picked });
            close();
          }}
        />
      ),
    });

  return (
    <EntryEditor
      title={t(route.params.position === undefined ? 'TIMER.ADD_SPECIAL_DAY' : 'TIMER.EDIT_SPECIAL_DAY')}
      canSave={canSave}
      onSave={save}
    >
      <EditorSection title={t('TIMER.MODE')}>
        <TabBar
          tabs={MODES.map(({ label }) => t(label))}
          selected={MODES.findIndex((offered) => offered.mode === mode)}
          onTabPress={(index) => change({ mode: MODES[index].mode })}
        />
      </EditorSection>
      <EditorSection
        title={t(isCustom ? 'TIMER.DATE_AND_TIME' : 'TIMER.DATE')}
        allDay={isCustom ? { value: isAllDay, onValueChange: setAllDay } : undefined}
      >
        <Inputs
          type={InputTypes.SELECT}
          placeholder={t('TIMER.DATE')}
          iconRight="date"
          value={t('DATE_FORMAT.DATE_LONG_LOCALIZED', { date })}
          onPress={chooseDate}
        />
        {isCustom && <TimeWindowFields window={window} isAllDay={isAllDay} onChange={(window) => change({ window })} />}
      </EditorSection>
    </EntryEditor>
  );
};

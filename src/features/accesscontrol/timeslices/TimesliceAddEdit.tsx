/*
 * Lays out one form for two kinds of record, a weekly time slice and a special period. The state
 * and the rules live in useTimesliceAddEdit; this component reads the draft from it and hands
 * every change back through its callbacks. The route's type decides which sections appear: a
 * special period gets an access mode and a period, a time slice gets weekdays and hours. The name
 * field and the save button are shared by both.
 */
import type { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { Inputs, InputTypes, Text, ToggleSwitch } from '../../../ui';
import { TimesliceType } from '../data';
import type { VykaStackProps } from '../routes';
import { AccessForm, FormError, FormSection } from '../shared/AccessForm';
import { HoursFields, PeriodFields } from '../validity/WindowFields';
import { DayButtons } from './DayButtons';
import { useTimesliceAddEdit } from './useTimesliceAddEdit';

const TEXTS = 'VYKA_TIMESLICE_AND_SPECIAL_PERIODS';

/** The form of a time slice, which repeats every week, or of a special period. */
export const TimesliceAddEdit = (props: VykaStackProps<VykaStackScreen.TIMESLICE_ADD_EDIT>) => {
  // Without a timeslice the form adds a new record, so type has to come from the route and not
  // from the record.
  const { timeslice, type } = props.route.params;
  const { t } = useTranslation();
  // The hook takes the whole props because it needs the navigation too, to go back after a
  // deletion.
  const form = useTimesliceAddEdit(props);
  const isSpecial = type === TimesliceType.SpecialPeriod;

  // Sits beside the title of the hours section. While it is on, HoursFields is disabled, so the
  // hours cannot drift away from the whole-day times that the switch has put into the draft.
  const wholeDaySwitch = (
    <>
      <Text>{t('TIMER.ALL_DAY')}</Text>
      <ToggleSwitch aria-label={t('TIMER.ALL_DAY')} value={form.isWholeDay} onValueChange={form.switchWholeDay} />
    </>
  );

  return (
    <AccessForm
      title={t(timeslice ? `${TEXTS}.EDIT_TITLE` : `${TEXTS}.ADD_TITLE`)}
      onMore={form.openMenu}
      canSave={form.canSave}
      onSave={form.save}
    >
      <FormSection title={t(`${TEXTS}.CHARACTERISTICS`)}>
        <Inputs
          id="name"
          placeholder={t(`${TEXTS}.PLACEHOLDER_NAME`)}
          autoCapitalize="sentences"
          value={form.draft.Name}
          setValue={(Name) => form.edit({ Name })}
        />
        {isSpecial && (
          <Inputs
            id="accessMode"
            type={InputTypes.SELECT}
            placeholder={t(`${TEXTS}.PLACEHOLDER_ACCESS_MODE`)}
            value={form.accessModeLabel}
            onPress={form.chooseAccessMode}
          />
        )}
      </FormSection>
      {isSpecial ? (
        <FormSection title={t(`${TEXTS}.CALENDAR`)}>
          <PeriodFields {...form.windowProps} />
        </FormSection>
      ) : (
        <>
          <FormSection title={t('TIMER.SELECT_DAYS_OF_THE_WEEK')}>
            <DayButtons letters={form.daysOfWeek} weekdays={form.draft.Weekdays} onToggle={form.toggleDay} />
            {form.lacksDays && <FormError>{t('TIMER.ERROR_NODAYS_SELECTED')}</FormError>}
          </FormSection>
          <FormSection title={t('TIMER.HOURS')} beside={wholeDaySwitch}>
            <HoursFields {...form.windowProps} disabled={form.isWholeDay} />
          </FormSection>
        </>
      )}
    </AccessForm>
  );
};

/*
 * Shows the form for a new or an existing timer: its function, its hours and its active days. All
 * values come from `useNewTimer`, and every input goes back through `change`, so the screen holds
 * no state of its own. Function and days are picked in drawers that report their result here.
 * Nothing is sent before `save`.
 */
import type { TimersStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { Inputs, InputTypes, useBottomSheet, useChoiceDrawer } from '../../../ui';
import type { TimersStackProps } from '../routes';
import { EditorSection, EntryEditor } from '../shared/EntryEditor';
import { TimeWindowFields } from '../shared/TimeWindowFields';
import { ActiveDaysDrawer } from './ActiveDaysDrawer';
import { useNewTimer } from './useNewTimer';
import { getWeekLabel } from './weekMask';

export const NewTimer = ({ route }: TimersStackProps<TimersStackScreen.NEW_TIMER>) => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  const choose = useChoiceDrawer();
  const { functions, chosenFunction, window, isAllDay, weekMask, change, canSave, save } = useNewTimer(route.params);
  const chooseFunctionText = t('CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.BUTTON_FUNCTION_DRAWER_TITLE');

  // The options carry the same text identifiers as the draft, so the chosen `id` can be stored
  // without conversion.
  const chooseFunction = () =>
    choose({
      title: chooseFunctionText,
      keepMaxHeight: false,
      options: functions,
      selected: chosenFunction,
      isSearchable: false,
      onChoice: ({ id }) => change({ functionId: id }),
    });

  // Runs when the days are confirmed. The new mask replaces the old one as a whole, and the drawer
  // is closed from here.
  const takeDays = (weekMask: number) => {
    change({ weekMask });
    close();
  };
  // The drawer starts from the mask of the draft at the moment of opening and edits its own copy.
  const chooseDays = () =>
    open({
      title: t('TIMER.ACTIVE_DAYS'),
      content: <ActiveDaysDrawer weekMask={weekMask} onButtonPress={takeDays} />,
    });

  // The title depends on undefined and not on a falsy position, since the timer at position 0 is
  // edited like the others. An empty week label stands for mask 0, a timer that does not repeat.
  return (
    <EntryEditor
      title={t(route.params.position === undefined ? 'TIMER.NEW_TIMING' : 'TIMER.EDIT_TIMING')}
      canSave={canSave}
      onSave={save}
    >
      <EditorSection title={t('CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.BUTTON_FUNCTION')}>
        <Inputs
          type={InputTypes.SELECT}
          placeholder={chooseFunctionText}
          value={chosenFunction?.description}
          onPress={chooseFunction}
        />
      </EditorSection>
      <EditorSection
        title={t('TIMER.HOURS')}
        allDay={{ value: isAllDay, onValueChange: (isAllDay) => change({ isAllDay }) }}
      >
        <TimeWindowFields window={window} isAllDay={isAllDay} onChange={(window) => change({ window })} />
      </EditorSection>
      <EditorSection title={t('TIMER.ACTIVE_DAYS')}>
        <Inputs
          type={InputTypes.SELECT}
          placeholder={t('TIMER.ACTIVE_DAYS')}
          value={getWeekLabel(weekMask) || t('TIMER.NOT_REPEAT')}
          onPress={chooseDays}
        />
      </EditorSection>
    </EntryEditor>
  );
};

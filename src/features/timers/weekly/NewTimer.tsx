import type { TimersStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { Inputs, InputTypes, ListItemSelectDrawer, useBottomSheet } from '../../../ui';
import type { TimersStackProps } from '../routes';
import { EditorSection, EntryEditor } from '../shared/EntryEditor';
import { TimeWindowFields } from '../shared/TimeWindowFields';
import { ActiveDaysDrawer } from './ActiveDaysDrawer';
import { useNewTimer } from './useNewTimer';
import { getWeekLabel } from './weekMask';

export const NewTimer = ({ route }: TimersStackProps<TimersStackScreen.NEW_TIMER>) => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  const { functions, chosenFunction, window, isAllDay, weekMask, change, canSave, save } = useNewTimer(route.params);
  const chooseFunctionText = t('CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.BUTTON_FUNCTION_DRAWER_TITLE');

  const take: typeof change = (chosen) => {
    change(chosen);
    close();
  };
  const chooseFunction = () =>
    open({
      title: chooseFunctionText,
      content: (
        <ListItemSelectDrawer
          dataSource={functions}
          initialValue={chosenFunction}
          isSearchable={false}
          button={{ variant: 'primary' }}
          onButtonPress={({ id }) => take({ functionId: id })}
        />
      ),
    });
  const chooseDays = () =>
    open({
      title: t('TIMER.ACTIVE_DAYS'),
      content: <ActiveDaysDrawer weekMask={weekMask} onButtonPress={(weekMask) => take({ weekMask })} />,
    });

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

import { VykaStackScreen } from '../../../../app/navigation/featureRoutes';
import { useAppStore } from '../../../../app/storeHooks';
import { useTranslation } from '../../../../i18n/i18n';
import { useBottomSheet } from '../../../../ui';
import { vykaActions, vykaSelectors } from '../../data';
import { VykEmptyButton } from '../../data/vyka.constants';
import type { VykaStackProps } from '../../routes';
import { useCurrentList, useShownList } from '../../shared/useCurrentList';
import { useModule } from '../useModule';
import { ButtonConfigurationDrawer } from './ButtonConfigurationDrawer';
import { UnitAssociateDrawer } from './UnitAssociateDrawer';

/** The drawers that change the unit of one slot, and the layout of a module. */
export const useSlotDrawers = (
  { navigation, route }: VykaStackProps<VykaStackScreen.MODULE_CONFIGURATION>,
  disabled: boolean,
) => {
  const { device, moduleId } = route.params;
  const { t } = useTranslation();
  const { dispatch, getState } = useAppStore();
  const { open, close } = useBottomSheet();
  const { module, onEditButton, onChangeLayout } = useModule({ deviceId: device.id, moduleId });
  const makeCurrent = useCurrentList();
  useShownList('unit');

  const openSlotDrawer = async (index: number) => {
    const called = module?.config.Buttons[index];
    if (!(await makeCurrent('unit', called === VykEmptyButton.EMPTY_BUTTON ? undefined : called))) return;
    const options = vykaSelectors.unit.getUnitList(getState()).map((unit) => ({
      id: unit.ObjId,
      title: unit.Name,
      description: unit.Description,
      data: unit,
    }));
    const assign = (unitId?: string) => {
      close();
      onEditButton(moduleId, index, unitId);
    };
    const addUnit = () => {
      close();
      dispatch(vykaActions.clearTempContactsOfUnit());
      navigation.navigate(VykaStackScreen.UNIT_ADD_EDIT, { device, assignUnit: { moduleId, index } });
    };

    open({
      title: t('VYKA_MODULE_CONFIGURATION.BUTTON_TITLE_DRAWER'),
      keepMaxHeight: true,
      content: (
        <UnitAssociateDrawer
          dataSource={options}
          initialValue={options.find(({ id }) => id === called)}
          onSelectPress={({ id }) => assign(id)}
          onDeselectPress={() => assign()}
          onAddUnitPress={addUnit}
        />
      ),
    });
  };

  const openLayoutDrawer = () =>
    open({
      title: t('VYKA_MODULE_CONFIGURATION.BUTTON'),
      content: (
        <ButtonConfigurationDrawer
          moduleId={moduleId}
          layout={module?.config.Layout ?? 0}
          disabled={disabled}
          onConfirmPress={(layout) => {
            onChangeLayout(moduleId, layout);
            close();
          }}
        />
      ),
    });

  return { openSlotDrawer, openLayoutDrawer };
};

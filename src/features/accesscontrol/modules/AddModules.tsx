import { FlatList } from 'react-native';
import type { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import type { VykModuleType } from '../../../domain/enumerations/accessControl';
import { useTranslation } from '../../../i18n/i18n';
import { ScreenContainer, ShortSeparator, SimpleHeader } from '../../../ui';
import { vykaSelectors } from '../data';
import type { VykaStackProps } from '../routes';
import { useCurrentList, useShownList } from '../shared/useCurrentList';
import { useIsProgramming } from '../shared/useIsProgramming';
import { addableCount } from './moduleKinds';
import { useAddModuleConfig } from './useAddModuleConfig';
import { useModule } from './useModule';
import { VYKAModuleCounterItem } from './VYKAModuleCounterItem';

export const AddModules = ({ navigation, route }: VykaStackProps<VykaStackScreen.MODULE_ADD>) => {
  const { device } = route.params;
  const { t } = useTranslation();
  const isProgramming = useIsProgramming(device);
  const { getState } = useAppStore();
  const makeCurrent = useCurrentList();
  const { moduleList, onAddModule } = useModule({ deviceId: device.id });
  const { moduleData, confirmDrawer } = useAddModuleConfig();
  const areModulesKnown = useAppSelector(({ vyka }) => !!vyka.module.isCurrent);
  useShownList('module');

  const add = async (type: VykModuleType) => {
    if (!(await makeCurrent('module'))) return;
    const present = vykaSelectors.module.getModuleList(getState());
    if (addableCount(type, present) > 0) confirmDrawer(() => onAddModule(type));
  };

  return (
    <ScreenContainer
      disableScroll
      header={<SimpleHeader title={t('VYKA_MODULE.TITLE')} hasBottomBorder onBackPress={navigation.goBack} />}
    >
      <FlatList
        data={moduleData}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <VYKAModuleCounterItem
            item={item}
            modules={areModulesKnown ? moduleList : undefined}
            disabled={isProgramming}
            onPressed={add}
          />
        )}
        ItemSeparatorComponent={ShortSeparator}
      />
    </ScreenContainer>
  );
};

/*
 * Lists the kinds of module that can be put on a panel, one row for each, and hands a press on a
 * row's button to `add`. `useAddModule` supplies the rows, the modules that are present and the
 * action. Each row works out from `present` how many more of its type fit, so this screen does no
 * counting itself.
 */
import { FlatList } from 'react-native';
import type { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { ScreenContainer, ShortSeparator, SimpleHeader } from '../../../ui';
import type { VykaStackProps } from '../routes';
import { useIsProgramming } from '../shared/useIsProgramming';
import { useAddModule } from './useAddModule';
import { VYKAModuleCounterItem } from './VYKAModuleCounterItem';

export const AddModules = ({ navigation, route }: VykaStackProps<VykaStackScreen.MODULE_ADD>) => {
  const { device } = route.params;
  const { t } = useTranslation();
  // While this is true, each row is dimmed and its button disabled, whatever room the panel has
  // left.
  const isProgramming = useIsProgramming(device);
  const { moduleData, present, add } = useAddModule(device.id);

  return (
    <ScreenContainer
      disableScroll
      header={<SimpleHeader title={t('VYKA_MODULE.TITLE')} hasBottomBorder onBackPress={navigation.goBack} />}
    >
      <FlatList
        data={moduleData}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <VYKAModuleCounterItem item={item} modules={present} disabled={isProgramming} onPressed={add} />
        )}
        ItemSeparatorComponent={ShortSeparator}
      />
    </ScreenContainer>
  );
};

/*
 * Lets the user choose an exported list, inspect it and import it into the route's automation. The
 * choice is kept in the route's `buList` param, not in local state: choosing an entry sets the
 * param, and `useChosenList` derives `selected` and `isImportable` from it on the next render.
 */
import type { ExportImportBUListStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonText } from '../../../ui';
import { ChoiceField } from '../shared/ChoiceField';
import { TitledScreen } from '../shared/TitledScreen';
import { BuListInfo } from './BuListInfo';
import type { ExportImportBUListStackProps } from './routes';
import { useChosenList } from './useChosenList';
import { useImportBuList } from './useImportBuList';

/** Imports the board users of an exported list into an automation. */
export const ImportBuList = (props: ExportImportBUListStackProps<ExportImportBUListStackScreen.IMPORT_BU_LIST>) => {
  const { t } = useTranslation();
  const { device } = props.route.params;
  // `selected` is looked up among the current lists, so it becomes undefined if the list leaves
  // the store, and the details disappear with it.
  const { lists, selected, isImportable } = useChosenList(props.route.params);
  const importList = useImportBuList(props);

  // The button stays disabled until `isImportable` is true. The extra check of `selected` in its
  // handler narrows the type for `importList`.
  return (
    <TitledScreen
      title={t('GLOBAL.IMPORT_BU_LIST')}
      description={t('IMPORT_EXPORT_BU_LIST.IMPORT_DESCRIPTION', { name: device.name })}
      footer={
        <ButtonText leftIcon="download" disabled={!isImportable} onPress={() => selected && importList(selected)}>
          {t('GLOBAL.IMPORT_BU_LIST')}
        </ButtonText>
      }
    >
      <ChoiceField
        placeholder={t('IMPORT_EXPORT_BU_LIST.PLACEHOLDER_BU_LIST')}
        drawerTitle={t('IMPORT_EXPORT_BU_LIST.SELECTION_DRAWER_TITLE')}
        choices={lists.map(({ id, name, createdAt }) => ({ id, name, date: createdAt }))}
        chosenId={selected?.id}
        onChoose={(chosenId) => props.navigation.setParams({ buList: lists.find(({ id }) => id === chosenId) })}
      />
      {selected && <BuListInfo currentBuList={selected} deviceId={device.id} />}
    </TitledScreen>
  );
};

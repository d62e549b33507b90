/*
 * Lists the exported board user lists of the user or of the customer in the route, with a search
 * field once there are enough of them. Typed text filters the rows by name or origin, and a press
 * opens the list for editing. With a local installation, the list's compatibility is worked out at
 * that press, not for each row in advance.
 */
import { useState } from 'react';
import { FlatList } from 'react-native';
import { ExportImportBUListStackScreen } from '../../../app/navigation/featureRoutes';
import { useAppDispatch, useAppSelector } from '../../../app/storeHooks';
import type { ExportedBuList } from '../../../domain/records/boardUsers';
import { useTranslation } from '../../../i18n/i18n';
import { EmptySearch, Inputs, InputTypes, RowSeparator } from '../../../ui';
import { NamedRow } from '../shared/NamedRow';
import { TitledScreen } from '../shared/TitledScreen';
import { judgeList } from './judgeList';
import { listsOf } from './lists.selectors';
import type { ExportImportBUListStackProps } from './routes';
import { useListOrigin } from './useListOrigin';

/**
 * The smallest number of lists that brings up the search field: 4 lists show none, 5 do.
 */
const LISTS_FOR_SEARCH = 5;

/** The exported lists in the store. */
export const ShowExportedBuList = ({
  route: { params = {} },
  navigation,
}: ExportImportBUListStackProps<ExportImportBUListStackScreen.SHOW_BU_LIST>) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const originOf = useListOrigin();
  // Without a customer in the params, these are the user's own lists.
  const lists = useAppSelector((state) => listsOf(state, params.impersonificationUser));
  const [typed, setTyped] = useState('');
  // The search field disappears when a deletion leaves too few lists: its text must not filter any more.
  const isSearchable = lists.length >= LISTS_FOR_SEARCH;
  // `typed` itself is kept, so the old text filters again if the number of lists climbs back to
  // the limit.
  const search = isSearchable ? typed : '';

  // An empty search keeps every row, even a list without a name, because its origin contains the
  // empty string.
  const isFound = (list: ExportedBuList) =>
    list.name?.toLowerCase().includes(search.toLowerCase()) || originOf(list).includes(search);

  const openList = (buList: ExportedBuList) => {
    // The result goes to the store, while the route below carries the list object as it was
    // before.
    if (params.isLocalInstallation) dispatch(judgeList(buList));
    navigation.navigate(ExportImportBUListStackScreen.EDIT_BU_LIST, { ...params, buList });
  };

  return (
    <TitledScreen disableScroll title={t('GLOBAL.SHOW_BU_LIST')}>
      {isSearchable && (
        <Inputs
          id="searchlist"
          type={InputTypes.SEARCH}
          placeholder={t('IMPORT_EXPORT_BU_LIST.SEARCH_LIST_PLACEHOLDER')}
          value={search}
          setValue={setTyped}
        />
      )}
      {lists.length ? (
        <FlatList
          data={lists.filter(isFound)}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => (
            <NamedRow
              name={item.name}
              description={originOf(item)}
              createdOffline={item.createdOffline}
              onPress={() => openList(item)}
            />
          )}
          ItemSeparatorComponent={RowSeparator}
          initialNumToRender={30}
          bounces={false}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
        />
      ) : (
        <EmptySearch text={t('IMPORT_EXPORT_BU_LIST.NO_BU_LIST')} />
      )}
    </TitledScreen>
  );
};

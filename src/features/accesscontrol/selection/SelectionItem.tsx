/*
 * Draws the records as rows with tick marks above a sticky confirm button, while
 * `useSelectionItem` holds the state and the rules. A tap on a row goes to `onRowPress`, which
 * changes the choice in the settings slice; the change comes back through `isChosen` as a new mark
 * and leaves the row where it is. Rows are sorted and filtered again only when the hook sets them
 * anew, after a search or a return to this screen. Confirming passes the choice to the opener's
 * callback and then closes the screen.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { FlashList, type FlashListRef } from '../../../platform/flashList';
import {
  ButtonText,
  COLORS,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  EmptySearch,
  Inputs,
  InputTypes,
  MARGIN,
  PADDING,
  RowSeparator,
  ScreenContainer,
  SimpleHeader,
  Text,
} from '../../../ui';
import { idOf } from '../data/recordIds';
import type { VykaStackProps } from '../routes';
import { OrAddNew } from '../shared/OrAddNew';
import { SelectionRow } from './SelectionRow';
import { type Item, nameOf } from './selection';
import { useSelectionItem } from './useSelectionItem';

/** The screen to choose time slices, contacts, keypad codes or tags. The opener gets only a confirmed choice. */
export const SelectionItem = ({ navigation, route: { params } }: VykaStackProps<VykaStackScreen.SELECTION_ITEM>) => {
  const { title, tipText, minItemsToEnableSearch, addNewItemButtonText, onAddNewItemButtonPress } = params;
  const { t } = useTranslation();
  const choice = useSelectionItem(params);
  // `rows` holds only the matches of the last search, while `choice.count` counts all records that
  // can be chosen. The search field depends on the count, so it stays when a search leaves few
  // rows. With `minItemsToEnableSearch` at 5, six records show the field and five do not; with 0
  // or undefined it is there for any number.
  const { rows, emptyText } = choice;
  // Null while `EmptySearch` stands in place of the list, hence the optional call in the effect.
  const list = useRef<FlashListRef<Item>>(null);

  // Scroll to the top after the rows were reordered: the chosen ones come first.
  useEffect(() => {
    if (rows.length) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [rows]);

  // `choice.confirm` resolves with false when a record added from here could not be fetched. The
  // screen then stays open with the choice intact, so the user can press again.
  const confirm = async () => {
    // A second tap, while the screen closes, would confirm the choice twice.
    if (navigation.isFocused() && (await choice.confirm())) navigation.goBack();
  };

  // `emptyText` is undefined until the list is known to be current, so an empty result shows no
  // text that claims there are no records.
  return (
    <ScreenContainer
      disableScroll
      // Above the keyboard, the footer would leave no room for the results of a search.
      needKeyboardAvoiding={false}
      header={<SimpleHeader title={title} onBackPress={navigation.goBack} />}
      stickyFooterStyle={DEFAULT_BUTTON_STICKY_VIEW_STYLE}
      stickyFooter={
        <>
          <ButtonText disabled={!choice.canConfirm} onPress={confirm}>
            {params.confirmButtonText}
          </ButtonText>
          {!!addNewItemButtonText && onAddNewItemButtonPress && (
            <OrAddNew text={addNewItemButtonText} onPress={onAddNewItemButtonPress} />
          )}
        </>
      }
    >
      <View style={styles.above}>
        {(!minItemsToEnableSearch || choice.count > minItemsToEnableSearch) && (
          <Inputs
            id="search"
            type={InputTypes.SEARCH}
            placeholder={t('GLOBAL.SEARCH')}
            value={choice.searchText}
            setValue={choice.onSearch}
          />
        )}
        {!!tipText && <Text customStyle={styles.tip}>{tipText}</Text>}
      </View>
      {rows.length ? (
        <FlashList
          ref={list}
          data={rows}
          keyExtractor={(item) => String(idOf(item))}
          renderItem={({ item }) => (
            <SelectionRow
              selectionType={params.selectionType}
              icon={choice.iconOf(item)}
              title={nameOf(item)}
              description={choice.describe(item)}
              isChosen={choice.isChosen(item)}
              onPress={() => choice.onRowPress(item)}
            />
          )}
          ItemSeparatorComponent={RowSeparator}
          maintainVisibleContentPosition={{ disabled: true }}
          keyboardDismissMode="on-drag"
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.rows}
        />
      ) : (
        <EmptySearch text={emptyText && t(emptyText)} />
      )}
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  above: { gap: MARGIN.SMALL, paddingTop: PADDING.SMALL, paddingHorizontal: PADDING.DEFAULT },
  tip: { color: COLORS.PRIMARY_DARK_BLUE_4 },
  rows: { paddingHorizontal: PADDING.DEFAULT },
});

/*
 * Shows options as a list in which one can be selected, with an optional search field above and an
 * optional confirm button below. Typing updates the search text at once, while the filter that
 * picks the rows follows after a pause. A press on a row reports the item and stores it as chosen;
 * the confirm button later hands over that stored item, even if the filter hides its row by then.
 */
import { memo, type ReactElement, useState } from 'react';
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTranslation } from '../../i18n/i18n';
import { ButtonText, type ButtonTextProps } from '../buttons/ButtonText';
import { Field } from '../inputs/Field';
import { InputTypes } from '../inputs/inputTypes';
import { MARGIN, PADDING } from '../theme';
import { ListItem } from './ListItem';
import { useDelayedSearch } from './useDelayedSearch';

/** A list with more items than this has a search field. */
export const MIN_NUMBER_OF_ELEMENTS_TO_ENABLE_SEARCH = 5;

export interface SelectOption {
  /**
   * Decides which row is marked as selected, so it should be unique: rows that share an id would
   * be marked together.
   */
  id: string;
  /** The text that is shown and searched. */
  description: string;
}

interface ListItemSelectDrawerProps {
  dataSource: SelectOption[];
  /**
   * Read on the first render only; a later change of this prop doesn't move the selection.
   */
  initialValue?: SelectOption;
  isSearchable?: boolean;
  /**
   * Called on each press of a row, before any confirmation, whereas `onButtonPress` waits for the
   * button.
   */
  onItemSelect?: (item: SelectOption) => void;
  /**
   * Renders the rows in place of `ListItem`; the caller then handles the selection. `index` is the position in the
   * filtered list.
   */
  customRenderItem?: (row: { item: SelectOption; index: number }) => ReactElement | null;
  /** Props of the confirm button. Without them there is no button. */
  button?: Partial<ButtonTextProps>;
  onButtonPress?: (item: SelectOption) => void;
  style?: StyleProp<ViewStyle>;
}

/** A list in the bottom sheet to choose one item from. */
export const ListItemSelectDrawer = memo(
  ({
    dataSource,
    initialValue,
    isSearchable = dataSource.length > MIN_NUMBER_OF_ELEMENTS_TO_ENABLE_SEARCH,
    onItemSelect,
    customRenderItem,
    button,
    onButtonPress,
    style,
  }: ListItemSelectDrawerProps) => {
    const { t } = useTranslation();
    // `search` is what the field shows and `filter` is what the rows are matched against.
    // Filtering by `search` would rebuild the list at every keystroke.
    const { search, setSearch, filter } = useDelayedSearch();
    const [chosen, setChosen] = useState(initialValue);

    const choose = (item: SelectOption) => {
      onItemSelect?.(item);
      setChosen(item);
    };

    // Both sides are put in lower case, so "ASIA" finds "Asia/Tokyo", and an empty filter matches
    // every item. `extraData` makes the list redraw its rows when the selection changes. The
    // position in the key keeps keys distinct even for duplicate ids. With "handled", a tap on a
    // row counts while the keyboard is open instead of merely closing it. The props in `button`
    // are spread last, so a `disabled`, `onPress` or `style` given there replaces the one set
    // here.
    return (
      <View style={[styles.container, style]}>
        {isSearchable && (
          <View style={styles.search}>
            <Field
              type={InputTypes.SEARCH}
              id="search"
              placeholder={t('GLOBAL.SEARCH')}
              value={search}
              setValue={setSearch}
            />
          </View>
        )}
        <FlatList
          data={dataSource.filter(({ description = '' }) => description.toLowerCase().includes(filter.toLowerCase()))}
          extraData={chosen}
          keyExtractor={({ id }, position) => `${id}-${position}`}
          renderItem={
            customRenderItem ??
            (({ item }) => (
              <ListItem
                type="radio"
                text={item.description}
                selected={item.id === chosen?.id}
                onPress={() => choose(item)}
                style={styles.row}
              />
            ))
          }
          initialNumToRender={20}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.rows}
          style={styles.list}
        />
        {button && (
          <ButtonText
            disabled={!chosen}
            onPress={() => chosen && onButtonPress?.(chosen)}
            style={styles.button}
            {...button}
          >
            {t('GLOBAL.CHOOSE')}
          </ButtonText>
        )}
      </View>
    );
  },
);
ListItemSelectDrawer.displayName = 'ListItemSelectDrawer';

/**
 * The container and the list can both shrink, so a long list scrolls within the sheet's height and
 * the button below it stays in view.
 */
const styles = StyleSheet.create({
  container: { flexGrow: 1, flexShrink: 1 },
  search: { marginHorizontal: MARGIN.DEFAULT, marginBottom: MARGIN.DEFAULT },
  list: { flexGrow: 1, flexShrink: 1 },
  rows: { gap: MARGIN.SMALL },
  row: { marginHorizontal: PADDING.DEFAULT },
  button: { marginTop: 10, marginHorizontal: MARGIN.DEFAULT },
});

import { useIsFocused, useNavigation } from '@react-navigation/native';
import { type ReactElement, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useAppSelector } from '../../../app/storeHooks';
import type { VykaCounters } from '../../../domain/records/accessControl';
import { FlashList, type FlashListProps, type FlashListRef } from '../../../platform/flashList';
import { RefreshControl } from '../../../platform/refreshControl';
import {
  ButtonIcon,
  EmptySearch,
  FLOAT_ADD_BUTTON_VIEW_STYLE,
  FLOATING_BUTTON_SPACE,
  PADDING,
  RowSeparator,
  ScreenContainer,
} from '../../../ui';
import type { ListName } from '../data/vyka.state';
import { GatewayDetailHeader, type GatewayDetailHeaderProps } from '../status/GatewayDetailHeader';
import { useShownList } from './useCurrentList';

/** How full a list is, in percent. */
export const percentageOf = ({ current, max }: VykaCounters) => (max > 0 ? (current * 100) / max : 0);

interface AccessListProps<Item>
  extends Pick<FlashListProps<Item>, 'ItemSeparatorComponent' | 'ListHeaderComponent' | 'ListFooterComponent'> {
  header: GatewayDetailHeaderProps & { onSearch: (text: string) => void };
  /** The list that the items are from */
  name: Exclude<ListName, 'module' | 'actions'>;
  items: Item[];
  keyOf: (item: Item) => string;
  renderRow: (item: Item) => ReactElement;
  /** Shown in place of an empty list, but not while it is unknown whether the list is empty */
  emptyText?: string;
  isLoading?: boolean;
  /** Runs when the list is pulled. Without `onRefresh` it cannot be pulled. */
  onRefresh?: () => void;
  /** Without `onAdd` there is no add button. */
  onAdd?: () => void;
}

/** The frame of every list of an access-control gateway: counters and search, the rows, and the add button. */
export const AccessList = <Item,>({
  header,
  name,
  items,
  keyOf,
  renderRow,
  emptyText,
  isLoading = false,
  onRefresh,
  onAdd,
  ...listProps
}: AccessListProps<Item>) => {
  const { goBack } = useNavigation();
  const isFocused = useIsFocused();
  const list = useRef<FlashListRef<Item>>(null);
  const isKnown = useAppSelector(({ vyka }) => !!vyka[name].isCurrent);
  const isCounted = useAppSelector(({ vyka }) => !!vyka[name].counters);
  useShownList(name);

  const search = (text: string) => {
    list.current?.scrollToOffset({ offset: 0, animated: false });
    header.onSearch(text);
  };

  return (
    <ScreenContainer
      darkTheme
      disableScroll
      header={
        <GatewayDetailHeader
          {...header}
          description={isCounted ? header.description : undefined}
          totalPercentage={isCounted ? header.totalPercentage : undefined}
          onPressBack={goBack}
          onSearch={search}
        />
      }
      stickyFooter={onAdd && <ButtonIcon iconName="add" onPress={() => onAdd()} style={styles.add} />}
    >
      {emptyText && isKnown && !items.length ? (
        <EmptySearch text={emptyText} />
      ) : (
        <FlashList
          ref={list}
          data={items}
          keyExtractor={keyOf}
          renderItem={({ item }) => renderRow(item)}
          ItemSeparatorComponent={RowSeparator}
          refreshControl={
            onRefresh && <RefreshControl refreshing={isLoading && isFocused} onRefresh={() => onRefresh()} />
          }
          // Otherwise the list would follow its first row to a new place, away from the top.
          maintainVisibleContentPosition={{ disabled: true }}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.rows}
          {...listProps}
        />
      )}
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  rows: { paddingTop: PADDING.SMALL, paddingHorizontal: PADDING.DEFAULT, paddingBottom: FLOATING_BUTTON_SPACE },
  add: { ...FLOAT_ADD_BUTTON_VIEW_STYLE, width: 52, height: 52 },
});

/*
 * Shows a bar of filter chips above one virtualised list that mixes groups and single board users.
 * The hook holds the chosen chip and returns both kinds already filtered; here they are joined
 * into `rows`, and `isGroup` tells them apart again for the key and for the props of each row.
 * Pressing a chip changes the filter and returns the list to the top.
 */
import { useMemo, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { Transmitter, TransmitterGroup } from '../../../domain/records/boardUsers';
import { useTranslation } from '../../../i18n/i18n';
import { FlashList, type FlashListRef } from '../../../platform/flashList';
import { RefreshControl } from '../../../platform/refreshControl';
import { FLOATING_BUTTON_SPACE, PADDING } from '../../../ui';
import { SelectableTextButton } from '../../installations/header/SelectableTextButton';
import { TransmitterPressable } from '../TransmitterPressable';
import { useDeviceGroupsAndFilters } from './useDeviceGroupsAndFilters';

export type Row = TransmitterGroup | Transmitter;

/**
 * Groups are recognised by the presence of `codeBase` alone, so a single board user must never
 * carry a field of that name.
 */
export const isGroup = (row: Row): row is TransmitterGroup => 'codeBase' in row;

/**
 * For a group this is the same pair of type and code by which groupTransmitters separates groups,
 * so two groups never share a key. No index is used, as a filter changes the index of a row.
 */
const keyOf = (row: Row) => (isGroup(row) ? `${row.type} ${row.codeBase}` : `${row.position} ${row.code}`);

interface TransmitterRowsProps {
  deviceId: number;
  disabled: boolean;
  isRefreshing: boolean;
  onRefresh: () => void;
  onRowPress: (row: Row) => void;
}

/** The filter chips, and below them the remote controls and single board users that match the filter. */
export const TransmitterRows = ({ deviceId, disabled, isRefreshing, onRefresh, onRowPress }: TransmitterRowsProps) => {
  const { t } = useTranslation();
  const list = useRef<FlashListRef<Row>>(null);
  const { filteredGroups, filteredTransmittersNoGroup, filtersData, selectedButton, setSelectedButton } =
    useDeviceGroupsAndFilters(deviceId);
  // Groups come first, then single board users. The memo keeps the same array until a filter
  // result changes, so other renders do not hand the list new data.
  const rows = useMemo(
    () => [...filteredGroups, ...filteredTransmittersNoGroup],
    [filteredGroups, filteredTransmittersNoGroup],
  );

  const filterBy = (text: string) => {
    setSelectedButton(text);
    // Without this, the rows of the new filter could appear at the offset where the previous one
    // was left.
    list.current?.scrollToOffset({ offset: 0, animated: false });
  };

  return (
    <>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.chipBar}
        contentContainerStyle={styles.chips}
      >
        {filtersData.map(({ id, text }) => (
          <SelectableTextButton
            key={id}
            text={text}
            isSelected={text === selectedButton}
            onPress={() => filterBy(text)}
            onCloseFilter={() => filterBy(t('TRANSMITTER_LIST.FILTER_ITEM_ONE'))}
          />
        ))}
      </ScrollView>
      <FlashList
        ref={list}
        data={rows}
        keyExtractor={keyOf}
        renderItem={({ item: row }) => (
          <TransmitterPressable
            deviceId={deviceId}
            {...(isGroup(row) ? { group: row } : { item: row })}
            disabled={disabled}
            onPress={() => onRowPress(row)}
          />
        )}
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={onRefresh} />}
        // Otherwise the list would follow its first row to the row's new position, away from the top.
        maintainVisibleContentPosition={{ disabled: true }}
        contentContainerStyle={styles.rows}
      />
    </>
  );
};

/**
 * A ScrollView grows and shrinks by default, so the chip bar needs both set to 0 to keep the
 * height of its chips. The bottom padding lets the last row scroll clear of the floating button.
 */
const styles = StyleSheet.create({
  chipBar: { flexGrow: 0, flexShrink: 0 },
  chips: { gap: PADDING.SMALL, paddingHorizontal: PADDING.DEFAULT, paddingVertical: PADDING.SMALL },
  rows: { paddingBottom: FLOATING_BUTTON_SPACE },
});

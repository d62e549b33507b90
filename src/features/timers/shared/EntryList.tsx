/*
 * Draws the frame of a list of entries: a header, scrolling rows that can be pulled down to read
 * them again, and a sticky button for adding. What the user may do comes from the `list` object,
 * while the texts and rows come from the caller.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { RefreshControl } from '../../../platform/refreshControl';
import {
  ButtonText,
  COLORS,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  EmptySearch,
  PADDING,
  ScreenContainer,
  Text,
} from '../../../ui';
import type { useEntryList } from './useEntryList';

interface EntryListProps {
  list: ReturnType<typeof useEntryList>;
  header: ReactNode;
  /**
   * Shown once at least one place is used. Until then `emptyText` stands there instead.
   */
  caption: string;
  emptyText: string;
  addText: string;
  /** The rows. They need no virtual list, as a board has few entries. */
  children: ReactNode;
}

/**
 * The inner `ScrollView` carries the pull to refresh, hence `disableScroll` on the container.
 * Without permission to change, the add button is left out. On a full board or during a read it is
 * shown but disabled.
 */
export const EntryList = ({ list, header, caption, emptyText, addText, children }: EntryListProps) => (
  <ScreenContainer
    disableScroll
    header={header}
    stickyFooter={
      list.canChange && (
        <ButtonText leftIcon="add" disabled={!list.canAdd} onPress={list.add} style={DEFAULT_BUTTON_STICKY_VIEW_STYLE}>
          {addText}
        </ButtonText>
      )
    }
  >
    <ScrollView
      refreshControl={<RefreshControl refreshing={list.isReading} onRefresh={list.refresh} />}
      contentContainerStyle={styles.rows}
    >
      {list.places.used > 0 ? <Text type="TEXT_L8">{caption}</Text> : <EmptySearch text={emptyText} />}
      {children}
    </ScrollView>
  </ScreenContainer>
);

const styles = StyleSheet.create({ rows: { flexGrow: 1, gap: 12, padding: PADDING.DEFAULT } });

export const entryRowStyles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 12,
    padding: PADDING.DEFAULT,
    borderRadius: 8,
    backgroundColor: COLORS.BG_TEXT_INPUTS,
  },
  texts: { flex: 1, gap: 2 },
  secondary: { color: COLORS.PRIMARY_DARK_BLUE_4 },
});

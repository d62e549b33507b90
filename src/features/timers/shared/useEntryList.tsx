/*
 * Supplies what a list screen of either kind needs: the counts, the permissions, the header menu
 * for deleting all entries, and the functions to refresh, add, edit and show. It draws nothing but
 * the confirmation. Deleting all takes two steps, first the drawer of `useDeleteOption` and then
 * `Confirmation`, and only the second starts `removeAll`.
 */
import { useNavigation } from '@react-navigation/native';
import type { ComponentType } from 'react';
import { useAppSelector } from '../../../app/storeHooks';
import { BOTTOM_SHEET_ID, useBottomSheet } from '../../../ui';
import { useReadOnlyModeAutomation } from '../../automations/status/useReadOnlyModeAutomation';
import type { TimersNavigation } from '../routes';
import { getTimersLoader } from '../timers.selectors';
import type { DeleteAllDrawerProps } from './DeleteAllDrawers';
import type { EntryKind } from './entryKinds';
import { useDeleteOption } from './useDeleteOption';
import { useEntryChanges } from './useEntryChanges';
import { useRead } from './useRead';

interface EntryListOptions {
  automationId: number;
  used: number;
  /** The number of entries that the board can store. Undefined until it was read */
  max?: number;
  title: string;
  deleteAllText: string;
  Confirmation: ComponentType<DeleteAllDrawerProps>;
}

/**
 * `max` falls back to 0, so nothing can be added before the limit is known: with no entries, `0 <
 * 0` is false.
 */
export const useEntryList = (
  kind: EntryKind,
  { automationId, used, max = 0, title, deleteAllText, Confirmation }: EntryListOptions,
) => {
  const { navigate } = useNavigation<TimersNavigation>();
  const read = useRead();
  const { open, close } = useBottomSheet();
  const { removeAll } = useEntryChanges(kind, automationId);
  const isReading = useAppSelector(getTimersLoader);
  const canChange = !useReadOnlyModeAutomation().isReadOnlyModeAutomation;

  const options = useDeleteOption({
    title,
    buttonLabel: deleteAllText,
    // Opens the confirmation under the same sheet id as the drawer before it. Its link merely
    // closes the sheet.
    onDeletePress: () =>
      open({
        id: BOTTOM_SHEET_ID.TIMERS_DELETE,
        content: <Confirmation onButtonTextPress={removeAll} onButtonLinkPress={close} />,
      }),
  });

  return {
    places: { used, max },
    headerItems: canChange && used > 0 ? [options] : [],
    canChange,
    canAdd: used < max && !isReading,
    isReading,
    // `void` drops the promise, as the caller does not wait for it. The list follows the read
    // through `isReading`.
    refresh: () => void read(kind.read(automationId)),
    add: () => navigate(kind.editor, { automationId }),
    edit: (position: number) => navigate(kind.editor, { automationId, position }),
    // The default covers entries whose `Position` is undefined.
    show: (position = 0) => navigate(kind.detail, { automationId, position }),
  };
};

import { useCallback } from 'react';
import { BOTTOM_SHEET_ID, type DrawerListEntry, ListPressableDrawer, useBottomSheet } from '../../../ui';

/** Shows a menu in the bottom sheet. The sheet stays open after a press unless the entry closes it. */
export const useDrawersListPressable = (title?: string, onBackPress?: () => void) => {
  const { open } = useBottomSheet();

  const onOpenDrawer = useCallback(
    (data: DrawerListEntry[]) =>
      open({
        id: BOTTOM_SHEET_ID.EDIT_INSTALLATION,
        title,
        content: <ListPressableDrawer data={data} onBackPress={onBackPress} />,
      }),
    [open, title, onBackPress],
  );

  return { onOpenDrawer };
};

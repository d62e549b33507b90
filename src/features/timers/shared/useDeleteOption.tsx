import { BOTTOM_SHEET_ID, DeleteDrawer, type DeleteDrawerProps, type RightItem, useBottomSheet } from '../../../ui';

/** The "more" button of a header. It opens a drawer that offers only a deletion. */
export const useDeleteOption = (
  drawer: Pick<DeleteDrawerProps, 'title' | 'buttonLabel' | 'onDeletePress'>,
): RightItem => {
  const { open } = useBottomSheet();

  return {
    icon: 'more',
    onRightButtonPress: () =>
      open({ id: BOTTOM_SHEET_ID.TIMERS_DELETE, content: <DeleteDrawer buttonVariant="secondary" {...drawer} /> }),
  };
};

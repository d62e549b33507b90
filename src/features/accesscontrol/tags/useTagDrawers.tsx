/*
 * Opens the bottom-sheet drawers for choosing a source, renaming, aborting and removing. Each
 * opener takes a callback, which runs only when the user chooses or confirms; dismissing a drawer
 * leaves everything as it was. The callers do the actual work, such as navigating or changing the
 * list.
 */
import { useTranslation } from '../../../i18n/i18n';
import { GenericDrawer, ListPressableDrawer, useBottomSheet } from '../../../ui';
import { VykAcquireType } from '../data/vyka.constants';
import { useDeleteMenu } from '../shared/useDeleteDrawers';
import { EditDescription } from './EditDescription';

/**
 * The order here is the order of the entries in the drawer.
 */
const SOURCES = [
  { type: VykAcquireType.LOCAL, text: 'VYKA_TAG.ADD_LOCAL_DRAWER', iconName: 'card' },
  { type: VykAcquireType.QRCODE, text: 'VYKA_TAG.ADD_QRCODE_DRAWER', iconName: 'qr-code' },
  { type: VykAcquireType.MANUAL, text: 'VYKA_TAG.ADD_MANUAL_DRAWER', iconName: 'edit' },
] as const;

/** The drawers for adding tags. None of them sends anything to the cloud. */
export const useTagDrawers = () => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  const openMenu = useDeleteMenu();

  // Returns a handler instead of acting at once. The drawer is closed before the action runs, and
  // without an action it just closes.
  const closeAnd = (action?: () => void) => () => {
    close();
    action?.();
  };

  return {
    openAddDrawer: (onChoose: (type: VykAcquireType) => void) => {
      const entries = SOURCES.map(({ type, text, iconName }) => ({
        text: t(text),
        iconName,
        canMyRole: true,
        // Here the choice is reported first and the drawer closed after it, unlike in `closeAnd`.
        onPress: () => {
          onChoose(type);
          close();
        },
      }));
      open({ title: t('VYKA_TAG.ADD_TITLE_DRAWER'), content: <ListPressableDrawer data={entries} /> });
    },

    openEditDescriptionDrawer: (description: string | undefined, onConfirm: (description: string) => void) => {
      // Passes the new text on before closing; `EditDescription` does not close the drawer itself.
      const confirm = (text: string) => {
        onConfirm(text);
        close();
      };
      open({ content: <EditDescription description={description} onConfirmPress={confirm} /> });
    },

    onAbortPress: (onConfirm?: () => void) =>
      open({
        content: (
          <GenericDrawer
            title={t('CANCEL_SELECT_DRAWER.TITLE')}
            buttonText={t('GLOBAL.CONFIRM')}
            onButtonPress={closeAnd(onConfirm)}
          />
        ),
      }),

    openRemoveTagDrawer: (onRemove?: () => void) => openMenu(closeAnd(onRemove), 'VYKA_TAG.DELETE'),
  };
};

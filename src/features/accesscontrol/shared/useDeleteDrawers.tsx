import { useTranslation } from '../../../i18n/i18n';
import type { TranslationKey } from '../../../i18n/resources';
import { DeleteDrawer, useBottomSheet } from '../../../ui';

/** Opens a menu with a single entry, which deletes. The entry does not close the sheet by itself. */
export const useDeleteMenu = () => {
  const { t } = useTranslation();
  const { open } = useBottomSheet();

  return (onDeletePress: () => void, label?: TranslationKey) =>
    open({
      content: (
        <DeleteDrawer
          title={t('VYKA_MODULE_CONFIGURATION.SETTINGS')}
          buttonVariant="tertiary"
          buttonLabel={label && t(label)}
          onDeletePress={onDeletePress}
        />
      ),
    });
};

interface DeleteTexts {
  one?: TranslationKey;
  all: TranslationKey;
  confirmAll: TranslationKey;
}

/**
 * The drawers that delete one record of a list, or all. `remove` deletes all when it is called without an identifier,
 * and resolves with whether it has succeeded. The sheet closes whatever the outcome, `onDeleted` runs after a success.
 */
export const useDeleteDrawers = (remove: (id?: string) => Promise<boolean>, texts: DeleteTexts) => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  const openMenu = useDeleteMenu();

  const removeAndClose = async (id?: string, onDeleted?: () => void) => {
    const isDeleted = await remove(id);
    close();
    if (isDeleted) onDeleted?.();
  };

  // A record without an identifier must not delete all others: the operations refuse an empty identifier.
  const openDeleteDrawer = (id: string, onDeleted?: () => void) =>
    openMenu(() => removeAndClose(id || '', onDeleted), texts.one);

  const openDeleteAllDrawer = (onDeleted?: () => void) => {
    const confirmation = (
      <DeleteDrawer
        title={t(texts.all)}
        description={t(texts.confirmAll)}
        buttonVariant="tertiary"
        onBackPress={() => openDeleteAllDrawer(onDeleted)}
        onDeletePress={() => removeAndClose(undefined, onDeleted)}
      />
    );
    openMenu(() => open({ content: confirmation }), texts.all);
  };

  return { openDeleteDrawer, openDeleteAllDrawer };
};

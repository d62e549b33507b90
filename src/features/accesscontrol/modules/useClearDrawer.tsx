import { useTranslation } from '../../../i18n/i18n';
import type { TranslationKey } from '../../../i18n/resources';
import { DeleteDrawer, useBottomSheet } from '../../../ui';

/** Asks before something of a module is deleted. The sheet closes at once, without waiting for the deletion. */
export const useClearDrawer = () => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();

  return (title: TranslationKey, description: TranslationKey, clear: () => void, onBackPress?: () => void) =>
    open({
      content: (
        <DeleteDrawer
          title={t(title)}
          description={t(description)}
          onBackPress={onBackPress}
          onCloseAction={close}
          onDeletePress={() => {
            close();
            clear();
          }}
        />
      ),
    });
};

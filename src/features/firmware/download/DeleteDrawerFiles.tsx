/*
 * Asks for confirmation before the downloaded firmware is deleted. It holds no state and deletes
 * nothing itself: the button calls `onConfirm`, the cancel link `onCancel`, and the caller does
 * the work and the closing.
 */
import { useTranslation } from '../../../i18n/i18n';
import { GenericDrawer } from '../../../ui';

export const DeleteDrawerFiles = ({ onConfirm, onCancel }: { onConfirm: () => void; onCancel: () => void }) => {
  const { t } = useTranslation();

  return (
    <GenericDrawer
      circleIcon={{ name: 'settings' }}
      title={t('DELETE_DRAWER_FILES.TITLE')}
      description={t('DELETE_DRAWER_FILES.DESCRIPTION')}
      leftButtonIcon="delete"
      buttonText={t('DELETE_DRAWER_FILES.BUTTON')}
      onButtonPress={onConfirm}
      linkText={t('GLOBAL.CANCEL')}
      onLinkPress={onCancel}
    />
  );
};

/*
 * Confirms the restore in a drawer and then renames the selected input to an empty name, which
 * stands for the board's own.
 */
import { useTranslation } from '../../../i18n/i18n';
import { GenericDrawer } from '../../../ui';
import { useRenameSafetyInput } from './useRenameSafetyInput';

interface RestoreInstallationProps {
  automationId: number;
  /** Closes the drawer. */
  onAbortPress: () => void;
  /**
   * Called once the edit has succeeded, even if the list can't be fetched afterwards, but not
   * after a failed edit.
   */
  onRestoreEnd: () => void;
}

/** Asks whether to restore the board's own name for the selected safety input. */
export const RestoreInstallation = ({ automationId, onAbortPress, onRestoreEnd }: RestoreInstallationProps) => {
  const { t } = useTranslation();
  const rename = useRenameSafetyInput(automationId, 'restore-installation', 'onRestorePress');

  const onRestorePress = () => {
    // Closes the drawer before the request starts.
    onAbortPress();
    rename('', onRestoreEnd);
  };

  return (
    <GenericDrawer
      title={t('RESTORE_SAFETY_INPUT_NAME_DRAWER.TITLE')}
      description={t('RESTORE_SAFETY_INPUT_NAME_DRAWER.DESCRIPTION')}
      buttonText={t('GLOBAL.RESTORE')}
      onButtonPress={onRestorePress}
      linkText={t('GLOBAL.UNDO_RESTORE')}
      onLinkPress={onAbortPress}
    />
  );
};

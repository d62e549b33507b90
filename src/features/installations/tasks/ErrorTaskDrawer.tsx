/*
 * Drawer that tells why a task has failed, with a button to close it and a link to get assistance.
 * The reason arrives as finished text, and both presses go straight to the caller.
 */
import type { FailedTaskOperation } from '../../../domain/records/tasks';
import { useTranslation } from '../../../i18n/i18n';
import { GenericDrawer } from '../../../ui';

interface ErrorTaskDrawerProps {
  icon: string;
  error: string;
  /** The board user that could not be written */
  boardUser?: FailedTaskOperation['data'];
  onClosePress: () => void;
  onSupportPress: () => void;
}

export const ErrorTaskDrawer = ({ icon, error, boardUser, onClosePress, onSupportPress }: ErrorTaskDrawerProps) => {
  const { t } = useTranslation();
  // Without a board user, both values are undefined and their two description lines are left out;
  // the reason is shown in either case.
  const { name, code } = boardUser ?? {};

  return (
    <GenericDrawer
      hasBadge
      circleIcon={{ name: icon }}
      title={t('ERROR_TASK_DRAWER.TITLE')}
      description={name ? t('ERROR_TASK_DRAWER.DESCRIPTION2', { name }) : undefined}
      subDescription={code ? t('ERROR_TASK_DRAWER.DESCRIPTION3', { code }) : undefined}
      thirdDescription={t('ERROR_TASK_DRAWER.REASON', { error })}
      buttonText={t('GLOBAL.CLOSE')}
      onButtonPress={onClosePress}
      linkText={t('GLOBAL.ASSISTANCE')}
      onLinkPress={onSupportPress}
    />
  );
};

/*
 * Fills a generic drawer with the explanation of backups or of templates, chosen by `type`. The
 * button and the link both only report to the caller, which has to remember the wish not to see
 * the drawer again and to close or replace it.
 */
import { useTranslation } from '../../../i18n/i18n';
import { GenericDrawer } from '../../../ui';
import type { BackupConfigurationStackParamsType } from './routes';

/**
 * Both entries need the same four fields, since the component reads them without asking which type
 * it got.
 */
const TEXTS = {
  BACKUP: {
    title: 'GLOBAL.BACKUP_AND_RESTORE',
    first: 'INFO_BACKUP_OR_CONFIG.BACKUP.DESCRIPTION_ONE',
    second: 'INFO_BACKUP_OR_CONFIG.BACKUP.DESCRIPTION_TWO',
    button: 'GLOBAL.CONTINUE',
  },
  CONFIGURATION: {
    title: 'INFO_BACKUP_OR_CONFIG.CONFIG.TITLE',
    first: 'INFO_BACKUP_OR_CONFIG.CONFIG.DESCRIPTION_ONE',
    second: 'INFO_BACKUP_OR_CONFIG.CONFIG.DESCRIPTION_TWO',
    button: 'INFO_BACKUP_OR_CONFIG.CONFIG.BUTTON',
  },
} as const;

interface InfoBackupOrConfigurationProps {
  type: BackupConfigurationStackParamsType;
  onPress: () => void;
  onLinkPress: () => void;
}

/** The drawer that explains backups or templates. */
export const InfoBackupOrConfiguration = ({ type, onPress, onLinkPress }: InfoBackupOrConfigurationProps) => {
  const { t } = useTranslation();
  const { title, first, second, button } = TEXTS[type];

  return (
    <GenericDrawer
      circleIcon={{ name: 'backup' }}
      title={t(title)}
      description={t(first)}
      subDescription={t(second)}
      buttonText={t(button)}
      onButtonPress={onPress}
      linkText={t('GLOBAL.DONT_SHOW_AGAIN')}
      onLinkPress={onLinkPress}
    />
  );
};

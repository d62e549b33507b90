/*
 * Lays out an info link above a list of actions and leaves what happens on a press to the caller's
 * callbacks. Each entry is prepared once with icon, handler and permission, and `type` then
 * decides which entries appear and under which texts: backups get execute, show and restore,
 * templates only execute and restore.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonLink, ListPressableDrawer, PADDING } from '../../../ui';
import type { BackupConfigurationStackParamsType } from './routes';

interface ExecuteOrRestoreBackupProps {
  type: BackupConfigurationStackParamsType;
  /**
   * Left out, it counts as false, so show and restore stay permitted.
   */
  isReadOnlyMode?: boolean;
  onInfoPress: () => void;
  onExecutePress: () => void;
  /**
   * Optional, because the list for templates has no show entry.
   */
  onShowBackupsPress?: () => void;
  onRestorePress: () => void;
}

/** The menu for the backups of an automation, or for templates. */
export const ExecuteOrRestoreBackup = ({
  type,
  isReadOnlyMode,
  onInfoPress,
  onExecutePress,
  onShowBackupsPress = () => {},
  onRestorePress,
}: ExecuteOrRestoreBackupProps) => {
  const { t } = useTranslation();
  // Executing stays permitted in read-only mode, unlike the two entries below.
  const execute = { iconName: 'backup', onPress: onExecutePress, canMyRole: true };
  const show = { iconName: 'see-password', onPress: onShowBackupsPress, canMyRole: !isReadOnlyMode };
  const restore = { iconName: 'restore', onPress: onRestorePress, canMyRole: !isReadOnlyMode };

  return (
    <View style={styles.drawer}>
      <ButtonLink darkTheme leftIcon="info" text={t('GLOBAL.INFO')} onPress={onInfoPress} style={styles.info} />
      <ListPressableDrawer
        data={
          type === 'BACKUP'
            ? [
                { ...execute, text: t('GLOBAL.EXECUTE_BACKUP') },
                { ...show, text: t('GLOBAL.SHOW_BACKUP') },
                { ...restore, text: t('GLOBAL.RESTORE_BACKUP') },
              ]
            : [
                { ...execute, text: t('GLOBAL.EXPORT_TEMPLATE') },
                { ...restore, text: t('GLOBAL.IMPORT_TEMPLATE') },
              ]
        }
      />
    </View>
  );
};

const styles = StyleSheet.create({
  drawer: { flexShrink: 1 },
  info: { alignSelf: 'flex-start', marginLeft: PADDING.DEFAULT },
});

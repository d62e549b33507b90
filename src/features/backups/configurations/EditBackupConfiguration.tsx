/*
 * Shows the name of a backup or a template with buttons to rename and delete it. The item arrives
 * in the route params, whose `type` tells which of the two it is. The hook supplies both actions,
 * and the one for renaming is handed to the name drawer, so pressing Edit opens the drawer with
 * the present name instead of renaming at once.
 */
import { StyleSheet, View } from 'react-native';
import type { BackupConfigurationStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonLink, ButtonText, COLORS, Text } from '../../../ui';
import { TitledScreen } from '../shared/TitledScreen';
import { useNameDrawer } from '../shared/useNameDrawer';
import type { BackupConfigurationStackProps } from './routes';
import { useEditBackupConfiguration } from './useEditBackupConfiguration';

/** Renames or deletes one backup or template. */
export const EditBackupConfiguration = (
  props: BackupConfigurationStackProps<BackupConfigurationStackScreen.EDIT_BACKUP_CONFIGURATION>,
) => {
  const { t } = useTranslation();
  const { params } = props.route;
  // One flag disables both buttons, so neither action can be started while it is set.
  const { onEditPress, onDeletePress, deleteOrEditButtonDisabled: disabled } = useEditBackupConfiguration(props);
  const askForName = useNameDrawer(params.type, onEditPress);
  // The check on `params.type` also tells TypeScript whether `backup` or `template` exists. The
  // name is read from the params and not from the store, so it changes on this screen only when
  // the params do.
  const { name } = params.type === 'BACKUP' ? params.backup : params.template;
  // Completes the translation keys, as in NAME_BACKUP or NAME_TEMPLATE. Every type other than
  // BACKUP counts as a template.
  const kind = params.type === 'BACKUP' ? 'BACKUP' : 'TEMPLATE';

  return (
    <TitledScreen
      title={t(`AUTOMATION_SETUP_AND_CONFIG.${kind}`)}
      footer={
        <>
          <ButtonText disabled={disabled} onPress={() => askForName(name)}>
            {t('GLOBAL.EDIT')}
          </ButtonText>
          <ButtonLink
            variant="secondary"
            text={t('GLOBAL.DELETE')}
            disabled={disabled}
            onPress={onDeletePress}
            style={styles.link}
          />
        </>
      }
    >
      <View>
        <Text customStyle={styles.label}>{t(`EDIT_BACKUP_CONFIGURATION.NAME_${kind}`)}</Text>
        <Text type="TEXT_B2">{name}</Text>
      </View>
    </TitledScreen>
  );
};

const styles = StyleSheet.create({ label: { color: COLORS.PRIMARY_DARK_BLUE_4 }, link: { alignSelf: 'center' } });

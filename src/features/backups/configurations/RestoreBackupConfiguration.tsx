/*
 * Lets the user pick a backup or a template from the route's automation and then restores or
 * imports it. The hook supplies the choices, the chosen entry and the action. Until something is
 * chosen, the footer button is disabled and the details are left out; afterwards they show the
 * name, day and time of the entry.
 */
import { View } from 'react-native';
import type { BackupConfigurationStackScreen } from '../../../app/navigation/featureRoutes';
import { useAppSelector } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonText, Text } from '../../../ui';
import { automationNameOf } from '../automation.selectors';
import { ChoiceField } from '../shared/ChoiceField';
import { dayInAppLanguage } from '../shared/dayInAppLanguage';
import { TitledScreen } from '../shared/TitledScreen';
import type { BackupConfigurationStackProps } from './routes';
import { useRestoreBackupConfiguration } from './useRestoreBackupConfiguration';

/** Restores a backup to its automation, or imports a template's settings. */
export const RestoreBackupConfiguration = (
  props: BackupConfigurationStackProps<BackupConfigurationStackScreen.RESTORE_BACKUP_CONFIGURATION>,
) => {
  const { t } = useTranslation();
  const { type, deviceId } = props.route.params;
  const automationName = useAppSelector((state) => automationNameOf(state, deviceId));
  const { choices, chosen, setChosenId, restore } = useRestoreBackupConfiguration(props);
  // Serves both as the screen's title and as the label of its button.
  const title = t(type === 'BACKUP' ? 'GLOBAL.RESTORE_BACKUP' : 'GLOBAL.IMPORT_TEMPLATE');
  // The common start of four translation keys. The type BACKUP gives
  // `RESTORE_BACKUP_CONFIGURATION.BACKUP`, which becomes
  // `RESTORE_BACKUP_CONFIGURATION.BACKUP_DESCRIPTION` below, while CONFIGURATION turns into
  // TEMPLATE. Without `as const` the result would be a plain string and the keys would lose their
  // literal types.
  const texts = `RESTORE_BACKUP_CONFIGURATION.${type === 'BACKUP' ? 'BACKUP' : 'TEMPLATE'}` as const;

  return (
    <TitledScreen
      title={title}
      description={t(`${texts}_DESCRIPTION`, { automationName })}
      footer={
        <ButtonText leftIcon="restore" disabled={!chosen} onPress={restore}>
          {title}
        </ButtonText>
      }
    >
      <ChoiceField
        placeholder={t(`${texts}_PLACEHOLDER`)}
        drawerTitle={t(`${texts}_DRAWER_TITLE`)}
        choices={choices}
        chosenId={chosen?.id}
        onChoose={setChosenId}
      />
      {chosen && (
        <>
          <Text type="TEXT_B2">{t(`${texts}_DETAILS`)}</Text>
          <View>
            <Text type="TEXT_B5">{chosen.name}</Text>
            <Text>{`${dayInAppLanguage(chosen.date)} - ${new Date(chosen.date).toLocaleTimeString()}`}</Text>
          </View>
        </>
      )}
    </TitledScreen>
  );
};

/*
 * Asks for a name and then creates a backup of an automation or a template from its settings. The
 * route's `type` picks the texts and the kind of name field, and its `deviceId` finds the
 * automation's name for the description. The hook supplies the name, its setter and the action
 * behind the footer button, so the component itself keeps no state.
 */
import type { BackupConfigurationStackScreen } from '../../../app/navigation/featureRoutes';
import { useAppSelector } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonText } from '../../../ui';
import { automationNameOf } from '../automation.selectors';
import { NameCard } from '../shared/NameCard';
import { TitledScreen } from '../shared/TitledScreen';
import type { BackupConfigurationStackProps } from './routes';
import { useExecuteBackUpOrConfiguration } from './useExecuteBackUpOrConfiguration';

/**
 * The keys have to match the values of the route's `type`, because the component indexes this map
 * with it. `as const` keeps the entries as literal translation keys instead of plain strings.
 */
const TEXTS = {
  BACKUP: {
    title: 'GLOBAL.EXECUTE_BACKUP',
    description: 'EXECUTE_BACKUP_OR_CONFIGURATION.DESCRIPTION_BACKUP',
    button: 'GLOBAL.EXECUTE_BACKUP',
  },
  CONFIGURATION: {
    title: 'EXECUTE_BACKUP_OR_CONFIGURATION.TITLE_CONFIG',
    description: 'EXECUTE_BACKUP_OR_CONFIGURATION.DESCRIPTION_CONFIG',
    button: 'GLOBAL.EXPORT_TEMPLATE',
  },
} as const;

/** Creates a backup of an automation, or a template from its settings. */
export const ExecuteBackUpOrConfiguration = (
  props: BackupConfigurationStackProps<BackupConfigurationStackScreen.EXECUTE_BACKUP_OR_CONFIGURATION>,
) => {
  const { t } = useTranslation();
  const { type, deviceId } = props.route.params;
  const automationName = useAppSelector((state) => automationNameOf(state, deviceId));
  const { name, setName, create } = useExecuteBackUpOrConfiguration(props);
  const { title, description, button } = TEXTS[type];

  return (
    <TitledScreen
      title={t(title)}
      description={t(description, { name: automationName })}
      footer={
        <ButtonText leftIcon="backup" onPress={create}>
          {t(button)}
        </ButtonText>
      }
    >
      <NameCard kind={type} name={name} setName={setName} />
    </TitledScreen>
  );
};

/*
 * Lists backups or templates and opens the edit screen for the pressed one. The two kinds get
 * their data in different ways: backups arrive in the route's params and live in local state,
 * while templates come from the store and are brought up to date when the screen mounts. The text
 * for an empty list waits until the emptiness is known to be real.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { FlatList } from 'react-native';
import { authSelectors } from '../../../account';
import { BackupConfigurationStackScreen } from '../../../app/navigation/featureRoutes';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { getFormattedLocaleDateAndTimeDate } from '../../../domain/dates';
import type { ConfigurationTemplate } from '../../../domain/records/backups';
import { useTranslation } from '../../../i18n/i18n';
import { EmptySearch, RowSeparator } from '../../../ui';
import { NamedRow } from '../shared/NamedRow';
import { TitledScreen } from '../shared/TitledScreen';
import type { Backup, BackupConfigurationStackProps } from './routes';
import { useMakeTemplatesCurrent } from './useMakeTemplatesCurrent';

const { isOffline } = settingsSelectors;

/** The backups of one automation, or all templates of the user. */
export const ShowBackupConfiguration = ({
  route: { params },
  navigation,
}: BackupConfigurationStackProps<BackupConfigurationStackScreen.SHOW_BACKUP_CONFIGURATION>) => {
  const { t } = useTranslation();
  const isBackup = params.type === 'BACKUP';
  // The params only give the first value. Later lists come from the edit screen through
  // `setBackups`, since a change there does not alter these params.
  const [backups, setBackups] = useState(isBackup ? params.backups : undefined);
  const templates = useAppSelector(authSelectors.getTemplates);
  /** Before the templates were ever fetched, an empty list does not mean that there are none. */
  const isKnown = useAppSelector((state) => isBackup || authSelectors.getTemplatesVersion(state) !== undefined);
  const { getState } = useAppStore();
  const makeTemplatesCurrent = useMakeTemplatesCurrent();
  // The chain stops at the first true value: backups need no request, and offline none is tried,
  // so templates are requested only when online.
  const readTemplates = useEffectEvent(() => isBackup || isOffline(getState()) || makeTemplatesCurrent());
  // `void` makes the effect return undefined, because React would take a returned value for a
  // cleanup function.
  useEffect(() => void readTemplates(), []);
  const items: (Backup | ConfigurationTemplate)[] = (isBackup ? backups : templates) ?? [];

  // Backups take `setBackups` along so that the edit screen can replace this list after a change.
  // Templates need no such callback, as the selector above follows the store.
  const edit = (item: Backup | ConfigurationTemplate) =>
    navigation.navigate(
      BackupConfigurationStackScreen.EDIT_BACKUP_CONFIGURATION,
      isBackup ? { ...params, backup: item, onGoBackBackup: setBackups } : { ...params, template: item },
    );

  return (
    <TitledScreen disableScroll title={t(isBackup ? 'GLOBAL.SHOW_BACKUP' : 'GLOBAL.SHOW_TEMPLATES')}>
      {items.length ? (
        <FlatList
          data={items}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => (
            <NamedRow
              name={item.name}
              description={getFormattedLocaleDateAndTimeDate(item.date)}
              createdOffline={'createdOffline' in item && item.createdOffline}
              onPress={() => edit(item)}
            />
          )}
          ItemSeparatorComponent={RowSeparator}
          showsVerticalScrollIndicator={false}
        />
      ) : (
        isKnown && (
          <EmptySearch
            text={t(isBackup ? 'SHOW_BACKUP_CONFIGURATION.NO_BACKUP' : 'SHOW_BACKUP_CONFIGURATION.NO_TEMPLATE')}
          />
        )
      )}
    </TitledScreen>
  );
};

/*
 * Lists installations with their addresses as rows marked `onlyRead`, or shows a text in place of
 * the list if there are none.
 */
import { StyleSheet, View } from 'react-native';
import type { Installation } from '../../../domain/records/installations';
import { useTranslation } from '../../../i18n/i18n';
import { FlashList } from '../../../platform/flashList';
import { EmptySearch, PADDING, ShortSeparator } from '../../../ui';
import { InstallationPressable } from '../../support/InstallationPressable';

export const ListInstallationsOnlyRead = ({ installations }: { installations: Installation[] }) => {
  const { t } = useTranslation();
  // Stands after `useTranslation`, because a hook has to run on each render, whether the list is
  // empty or not.
  if (!installations.length) return <EmptySearch text={t('INSTALLATION_CONTACT_LIST.EMPTY')} />;

  return (
    <View style={styles.list}>
      <FlashList
        data={installations}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <InstallationPressable item={item} subtitle={item.address} onlyRead style={styles.row} />
        )}
        ItemSeparatorComponent={ShortSeparator}
        bounces={false}
      />
    </View>
  );
};

/**
 * The list needs `flex: 1` on its parent: it scrolls within the height it is given and draws only
 * the rows near that window.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  row: { paddingHorizontal: PADDING.DEFAULT },
});

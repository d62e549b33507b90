/*
 * Shows one exported list with the actions that apply to it. `useEditExportedBuList` supplies the
 * list, the rename and delete handlers and the read-only state, and this component turns them into
 * a footer. A read-only list keeps at most the import link.
 */
import { StyleSheet, View } from 'react-native';
import { ExportImportBUListStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonLink, ButtonText, COLORS, MARGIN, Separator, Text } from '../../../ui';
import { TitledScreen } from '../shared/TitledScreen';
import { BuListInfo } from './BuListInfo';
import type { ExportImportBUListStackProps } from './routes';
import { useEditExportedBuList } from './useEditExportedBuList';

/** Renames or deletes an exported list, or opens its import. */
export const EditExportedBuList = (props: ExportImportBUListStackProps<ExportImportBUListStackScreen.EDIT_BU_LIST>) => {
  const { t } = useTranslation();
  const { list, isReadOnly, askToRename, askToDelete } = useEditExportedBuList(props);
  const { route, navigation } = props;
  const { device } = route.params;

  // Undefined without an automation, as there is no target for the import. The route's params are
  // passed on, so `buList` arrives already selected. `device` is repeated because only the
  // narrowed constant satisfies the import route, where it is required.
  const importLink = device && (
    <ButtonLink
      variant="secondary"
      text={t('GLOBAL.IMPORT_BU_LIST')}
      onPress={() => navigation.navigate(ExportImportBUListStackScreen.IMPORT_BU_LIST, { ...route.params, device })}
      style={styles.link}
    />
  );
  // The divider with "or" depends on `device` just like the link below it, so it never stands
  // alone.
  const allActions = (
    <>
      <ButtonText leftIcon="edit" onPress={askToRename}>
        {t('MODIFY_AUTOMATION_SAFETY_INPUTS.TITLE')}
      </ButtonText>
      <ButtonLink variant="secondary" text={t('GLOBAL.DELETE')} onPress={askToDelete} style={styles.link} />
      {device && (
        <View style={styles.divider}>
          <Separator margin={false} style={styles.line} />
          <Text>{t('GLOBAL.OR')}</Text>
          <Separator margin={false} style={styles.line} />
        </View>
      )}
      {importLink}
    </>
  );

  return (
    <TitledScreen footer={isReadOnly ? importLink : allActions}>
      <BuListInfo currentBuList={list} deviceId={device?.id} />
    </TitledScreen>
  );
};

const styles = StyleSheet.create({
  link: { alignSelf: 'center' },
  divider: { flexDirection: 'row', alignItems: 'center', gap: MARGIN.DEFAULT },
  line: { flex: 1, backgroundColor: COLORS.SEPARATOR },
});

/*
 * Lets the user name an export and start it. The name lives in `useExportBuList`: `NameCard` edits
 * it through `setName`, and the footer button calls `exportList`, which takes no name from this
 * component. The layout comes from `TitledScreen`, so this component holds no state of its own.
 */
import type { ExportImportBUListStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonText } from '../../../ui';
import { NameCard } from '../shared/NameCard';
import { TitledScreen } from '../shared/TitledScreen';
import type { ExportImportBUListStackProps } from './routes';
import { useExportBuList } from './useExportBuList';

/** Saves the board users of an automation under a name. */
export const ExportBuList = (props: ExportImportBUListStackProps<ExportImportBUListStackScreen.EXPORT_BU_LIST>) => {
  const { t } = useTranslation();
  const { name, setName, exportList } = useExportBuList(props);

  return (
    <TitledScreen
      title={t('GLOBAL.EXPORT_BU_LIST')}
      description={t('IMPORT_EXPORT_BU_LIST.EXPORT_DESCRIPTION')}
      footer={
        <ButtonText leftIcon="cloud-backup" onPress={exportList}>
          {t('GLOBAL.EXPORT_BU_LIST')}
        </ButtonText>
      }
    >
      <NameCard kind="LIST" name={name} setName={setName} />
    </TitledScreen>
  );
};

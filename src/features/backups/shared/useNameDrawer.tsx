/*
 * Returns a function that opens a drawer for a name, with the id and texts of the given kind. The
 * name travels from the drawer's button through a ref to the newest `onName`, so the caller may
 * render again in between.
 */
import { useTranslation } from '../../../i18n/i18n';
import { BOTTOM_SHEET_ID, useBottomSheet, useLatest } from '../../../ui';
import { ModifyNameDrawer } from './ModifyNameDrawer';

/**
 * Backups and configurations share one drawer id and differ in their texts, while lists have an id
 * of their own.
 */
const DRAWERS = {
  BACKUP: {
    id: BOTTOM_SHEET_ID.MODIFY_BACKUP_OR_CONFIGURATION_NAME,
    description: 'MODIFY_BACKUP_CONFIGURATION_DRAWER.BACKUP.DESCRIPTION',
    placeHolder: 'MODIFY_BACKUP_CONFIGURATION_DRAWER.BACKUP.PLACEHOLDER',
  },
  CONFIGURATION: {
    id: BOTTOM_SHEET_ID.MODIFY_BACKUP_OR_CONFIGURATION_NAME,
    description: 'MODIFY_BACKUP_CONFIGURATION_DRAWER.CONFIGURATION.DESCRIPTION',
    placeHolder: 'MODIFY_BACKUP_CONFIGURATION_DRAWER.CONFIGURATION.PLACEHOLDER',
  },
  LIST: {
    id: BOTTOM_SHEET_ID.EXPORT_BU_MODIFY_NAME,
    description: 'IMPORT_EXPORT_BU_LIST.MODIFY_BU_LIST_NAME_DRAWER_DESCRIPTION',
    placeHolder: 'IMPORT_EXPORT_BU_LIST.MODIFY_BU_LIST_NAME_DRAWER_TITLE',
  },
} as const;

/**
 * Derived from the table, so a new entry there extends the type as well.
 */
export type NamedKind = keyof typeof DRAWERS;

/**
 * Asks for a new name for a backup, a template or a list. The latest `onName` is called, because an upload may change
 * the identifier while the drawer is open.
 */
export const useNameDrawer = (kind: NamedKind, onName: (name: string) => void) => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  const { id, description, placeHolder } = DRAWERS[kind];
  const latest = useLatest(onName);

  // Without `initialName` the drawer starts empty, and any text enables its button.
  return (initialName?: string) =>
    open({
      id,
      title: t('MODIFY_AUTOMATION_SAFETY_INPUTS.TITLE'),
      content: (
        <ModifyNameDrawer
          initialName={initialName}
          description={t(description)}
          placeHolder={t(placeHolder)}
          onPress={(name) => {
            // Closes before the callback runs, so a drawer that the callback opens is not closed
            // by this call.
            close();
            latest.current(name);
          }}
        />
      ),
    });
};

/*
 * Returns a function that opens a warning in the bottom sheet and runs the given callback only if
 * the user presses the continue button. The link just closes the sheet, and the callback is then
 * dropped.
 */
import { useTranslation } from '../../i18n/i18n';
import { useBottomSheet } from '../sheet/BottomSheetProvider';
import { BOTTOM_SHEET_ID } from '../sheet/bottomSheetIds';
import { GenericDrawer } from './GenericDrawer';

/** Asks before something that cannot be undone. */
export const useConfirmation = () => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();

  return (onConfirmed: () => void) =>
    open({
      id: BOTTOM_SHEET_ID.GENERIC_CONFIRM,
      content: (
        <GenericDrawer
          circleIcon={{ name: 'warning-icon' }}
          title={t('GLOBAL.WARNING')}
          description={t('GENERIC_CONFIRM.TITLE')}
          buttonText={t('GLOBAL.CONTINUE')}
          onButtonPress={() => {
            // Closing comes first, so the sheet has been told to close even if `onConfirmed`
            // throws.
            close();
            onConfirmed();
          }}
          linkText={t('GLOBAL.CANCEL')}
          onLinkPress={close}
        />
      ),
    });
};

/*
 * Shows a text from the settings under a fixed title. Both ways out close the drawer before they
 * run the screen's action, and the text leaves the store together with the drawer.
 */
import { useEffect } from 'react';
import { useTranslation } from '../../i18n/i18n';
import { settingsActions, settingsSelectors } from '../settings';
import { useAppDispatch, useAppSelector } from '../storeHooks';
import { ErrorNotice } from './ErrorNotice';

/** A failure whose text the screen has set. */
export const GenericTextErrorDrawer = ({ onAbortPress }: { onAbortPress: () => void }) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { text, actions } = useAppSelector(settingsSelectors.getTextErrorDrawer) ?? {};

  // Runs on unmount only, so the text is removed however the drawer was closed.
  useEffect(
    () => () => {
      dispatch(settingsActions.setTextError(null));
    },
    [dispatch],
  );

  // Closing comes first, so an action that opens another drawer does not get it closed again.
  const closeAndRun = (action?: () => void) => () => {
    onAbortPress();
    action?.();
  };

  return (
    <ErrorNotice
      onClosePress={closeAndRun(actions?.onCloseAction)}
      title={t('GENERIC_ERROR_DRAWER.TITLE')}
      description={text}
      buttonText={t('GLOBAL.CLOSE')}
      onButtonPress={closeAndRun(actions?.callback)}
    />
  );
};

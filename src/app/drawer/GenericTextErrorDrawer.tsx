import { useEffect } from 'react';
import { useTranslation } from '../../i18n/i18n';
import { settingsActions, settingsSelectors } from '../settings';
import { useAppDispatch, useAppSelector } from '../storeHooks';
import { ErrorNotice } from './ErrorNotice';

/** A failure that the screen has put into words itself. */
export const GenericTextErrorDrawer = ({ onAbortPress }: { onAbortPress: () => void }) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { text, actions } = useAppSelector(settingsSelectors.getTextErrorDrawer) ?? {};

  useEffect(
    () => () => {
      dispatch(settingsActions.setTextError(null));
    },
    [dispatch],
  );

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

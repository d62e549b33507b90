/*
 * Shows the error kept in the settings, translated by its code. The error and its buttons are
 * stored separately and either may be missing, in which case default labels and plain closing take
 * over.
 */
import { useTranslation } from '../../i18n/i18n';
import { settingsSelectors } from '../settings';
import { useAppSelector } from '../storeHooks';
import { useServiceError } from '../toasts';
import { ErrorNotice } from './ErrorNotice';

/** A translated failure, with the buttons that the screen has set for it. */
export const GenericErrorDrawer = ({ onAbortPress }: { onAbortPress: () => void }) => {
  const { t } = useTranslation();
  const { getTranslatedErrorByCode } = useServiceError();
  const { code, message, position, type } = useAppSelector(settingsSelectors.getError) ?? {};
  const { buttonOne, buttonTwo, closeAction } = useAppSelector(settingsSelectors.getErrorDrawerInfo) ?? {};
  const { name, description } = getTranslatedErrorByCode(code, message, position, type);

  // The screen's action runs first, while the drawer is still open.
  const close = () => {
    closeAction?.();
    onAbortPress();
  };

  // A callback replaces the closing, so the drawer then stays open unless the callback closes it.
  // Without a second button `onLinkPress` is undefined and no link appears.
  return (
    <ErrorNotice
      onClosePress={close}
      title={name}
      description={description}
      buttonText={buttonOne?.name || t('GLOBAL.CLOSE')}
      onButtonPress={buttonOne?.callback ?? onAbortPress}
      linkText={buttonTwo?.name || t('GLOBAL.CLOSE')}
      onLinkPress={buttonTwo && (buttonTwo.callback ?? onAbortPress)}
    />
  );
};

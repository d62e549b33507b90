/*
 * Wraps `ResultError` with a close button that goes back and a link to the support tab, so callers
 * need not supply them.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from '../../i18n/i18n';
import { ResultError, type ResultErrorProps } from '../../ui';
import { useSupportTab } from '../navigation/mainStackRoutes';

/** A failure page that can be closed, or leads to the support tab. */
export const OperationFailed = (
  page: Omit<ResultErrorProps, 'onPressBack' | 'onSupportPress' | 'textLink' | 'hasBottomLink'>,
) => {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const openSupport = useSupportTab();

  // The link shows only if `textLink` and `hasBottomLink` are both given.
  return (
    <ResultError
      {...page}
      onPressBack={goBack}
      onSupportPress={openSupport}
      textLink={t('GLOBAL.ASSISTANCE')}
      hasBottomLink={openSupport}
    />
  );
};

import { useNavigation } from '@react-navigation/native';
import { useTranslation } from '../../i18n/i18n';
import { useSupportTab } from '../navigation/useSupportTab';
import { ResultError, type ResultErrorProps } from './ResultError';

/** A failure that the user can close, or take to the support. */
export const OperationFailed = (page: Omit<ResultErrorProps, 'onPressBack' | 'textLink' | 'hasBottomLink'>) => {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const openSupport = useSupportTab();

  return <ResultError {...page} onPressBack={goBack} textLink={t('GLOBAL.ASSISTANCE')} hasBottomLink={openSupport} />;
};

import { useTranslation } from '../../i18n/i18n';
import { ResultError, type ResultPageProps } from '../../ui';
import { useSupportTab } from '../navigation/mainStackRoutes';
import type { MainStackScreen } from '../navigation/routes';
import { SuccessPage } from './SuccessPage';

interface DeletionResultProps extends ResultPageProps {
  /** Replaces the subtitle after a failure. */
  failure: string;
  hasFailed: boolean;
  /** The screen to go back to after a success. Screens above it show deleted data, so they are closed. */
  wayBackTo: MainStackScreen;
  /** Without `retry`, the button does the same after a failure as after a success. */
  retry?: () => void;
  cancel?: () => void;
}

export const DeletionResult = ({ failure, hasFailed, wayBackTo, retry, cancel, ...success }: DeletionResultProps) => {
  const { t } = useTranslation();
  const openSupport = useSupportTab();
  if (!hasFailed) return <SuccessPage titleWidthHigher wayBackTo={wayBackTo} {...success} />;

  return (
    <ResultError
      title={t('DELETE_INSTALLATION_AND_DEVICE_RESULT.NOT_CONFIRMED.TITLE')}
      subtitle={failure}
      textButton={t(retry ? 'DELETE_INSTALLATION_AND_DEVICE_RESULT.NOT_CONFIRMED.BUTTON' : 'GLOBAL.CONTINUE')}
      onPress={retry ?? success.onPress}
      textLink={t('DELETE_INSTALLATION_AND_DEVICE_RESULT.NOT_CONFIRMED.LINK')}
      hasBottomLink={cancel}
      onSupportPress={openSupport}
    />
  );
};

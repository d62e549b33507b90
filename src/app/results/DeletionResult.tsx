import { useTranslation } from '../../i18n/i18n';
import { ResultError } from './ResultError';
import type { ResultPageProps } from './ResultPage';
import { ResultSuccess } from './ResultSuccess';

interface DeletionResultProps extends ResultPageProps {
  /** Takes the place of the subtitle after a failure. */
  failure: string;
  hasFailed: boolean;
  /** Without them a failure leaves the user nothing but to go on. */
  retry?: () => void;
  cancel?: () => void;
}

/** How a deletion ended. */
export const DeletionResult = ({ failure, hasFailed, retry, cancel, ...success }: DeletionResultProps) => {
  const { t } = useTranslation();
  if (!hasFailed) return <ResultSuccess titleWidthHigher {...success} />;

  return (
    <ResultError
      title={t('DELETE_INSTALLATION_AND_DEVICE_RESULT.NOT_CONFIRMED.TITLE')}
      subtitle={failure}
      textButton={t(retry ? 'DELETE_INSTALLATION_AND_DEVICE_RESULT.NOT_CONFIRMED.BUTTON' : 'GLOBAL.CONTINUE')}
      onPress={retry ?? success.onPress}
      textLink={t('DELETE_INSTALLATION_AND_DEVICE_RESULT.NOT_CONFIRMED.LINK')}
      hasBottomLink={cancel}
    />
  );
};

import { useTranslation } from '../../i18n/i18n';
import { ResultError, type ResultPageProps } from '../../ui';
import { useSupportTab } from '../navigation/mainStackRoutes';
import type { MainStackScreen } from '../navigation/routes';
import { SuccessPage } from './SuccessPage';

interface DeletionResultProps extends ResultPageProps {
  /** Takes the place of the subtitle after a failure. */
  failure: string;
  hasFailed: boolean;
  /** Where the way back leads after a success. The screens in between showed what is gone, and go too. */
  wayBackTo: MainStackScreen;
  /** Without them a failure leaves the user nothing but to go on. */
  retry?: () => void;
  cancel?: () => void;
}

/** How a deletion ended. */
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

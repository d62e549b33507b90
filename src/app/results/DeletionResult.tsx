import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useTranslation } from '../../i18n/i18n';
import { ResultError, type ResultPageProps, ResultSuccess } from '../../ui';
import { useSupportTab } from '../navigation/mainStackRoutes';
import type { MainStackNavigation } from '../navigation/routeParams';
import type { MainStackScreen } from '../navigation/routes';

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

const useWayBack = (to: MainStackScreen, isNeeded: boolean) => {
  const mainStack = useNavigation().getParent<MainStackNavigation>();

  useEffect(() => {
    if (!mainStack || !isNeeded) return;
    const state = mainStack.getState();
    const kept = state.routes.slice(0, state.routes.findIndex(({ name }) => name === to) + 1);
    if (kept.length) mainStack.reset({ ...state, routes: [...kept, ...state.routes.slice(-1)], index: kept.length });
  }, [mainStack, to, isNeeded]);
};

/** How a deletion ended. */
export const DeletionResult = ({ failure, hasFailed, wayBackTo, retry, cancel, ...success }: DeletionResultProps) => {
  const { t } = useTranslation();
  const openSupport = useSupportTab();
  useWayBack(wayBackTo, !hasFailed);
  if (!hasFailed) return <ResultSuccess titleWidthHigher {...success} />;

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

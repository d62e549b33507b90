import { installationsSelectors } from '../../domain/installations';
import { useDeviceDelete } from '../../features/installations/useDeviceDelete';
import { useTranslation } from '../../i18n/i18n';
import type { ResultsStackProps } from '../navigation/routeParams';
import { BottomTabStackScreen, MainStackScreen, type ResultsStackScreen } from '../navigation/routes';
import { DeletionResult } from './DeletionResult';
import { useDeletionOutcome } from './useDeletionOutcome';

export const DeleteInstallationResult = ({
  route,
  navigation,
}: ResultsStackProps<ResultsStackScreen.DELETE_INSTALLATION_RESULT>) => {
  const { t } = useTranslation();
  const { siteId, installationName } = route.params;
  const { deleteInstallation } = useDeviceDelete(siteId);
  const { hasFailed, retry } = useDeletionOutcome((state) => {
    const installation = installationsSelectors.getInstallationById(state, siteId);
    return !!installation && !installation.deletedOffline;
  });

  const goToInstallations = () =>
    navigation.navigate(MainStackScreen.BOTTOM_TAB_STACK, { screen: BottomTabStackScreen.INSTALLATIONS });

  return (
    <DeletionResult
      title={t('DELETE_INSTALLATION_AND_DEVICE_RESULT.CONFIRMED.TITLE_INSTALLATION')}
      subtitle={t('DELETE_INSTALLATION_AND_DEVICE_RESULT.CONFIRMED.DESCRIPTION_INSTALLATION', {
        installation: installationName,
      })}
      textButton={t('DELETE_INSTALLATION_AND_DEVICE_RESULT.CONFIRMED.BUTTON_INSTALLATION')}
      onPress={goToInstallations}
      hasFailed={hasFailed}
      wayBackTo={MainStackScreen.BOTTOM_TAB_STACK}
      failure={t('DELETE_INSTALLATION_AND_DEVICE_RESULT.NOT_CONFIRMED.DESCRIPTION')}
      retry={() => retry(deleteInstallation)}
      cancel={goToInstallations}
    />
  );
};

/*
 * Shows the maintenance notice with two ways out: closing the app, or asking again whether
 * maintenance is over. The retry goes through the app provider, and the loader covers the wait.
 * Nothing here navigates away.
 */
import { StyleSheet } from 'react-native';
import { OnboardingStepLayout } from '../../account/onboarding/OnboardingStepLayout';
import { useTranslation } from '../../i18n/i18n';
import { exitApp } from '../../platform/backKey';
import {
  ButtonLink,
  ButtonText,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  IconStatusTag,
  MARGIN,
  ScreenContainer,
  useLoader,
} from '../../ui';
import { useAppProvider } from '../providers/AppProvider';

/** Replaces the whole app during maintenance. A successful retry brings the app back. */
export const MaintenanceScreen = () => {
  const { t } = useTranslation();
  const { setLoader } = useLoader();
  const { retryCheckMaintenance } = useAppProvider();

  // The loader goes up before the check and comes down once it has resolved. The result is not
  // read here: if maintenance goes on, this screen simply stays and the button can be pressed
  // again.
  const retry = async () => {
    setLoader(true);
    await retryCheckMaintenance();
    setLoader(false);
  };

  return (
    <ScreenContainer
      stickyFooter={
        <>
          <ButtonText onPress={exitApp} style={DEFAULT_BUTTON_STICKY_VIEW_STYLE}>
            {t('GLOBAL.MAINTENANCE_CLOSE')}
          </ButtonText>
          <ButtonLink variant="secondary" text={t('GLOBAL.MAINTENANCE_RETRY')} onPress={retry} style={styles.retry} />
        </>
      }
    >
      <OnboardingStepLayout
        icon={<IconStatusTag status="maintenance" size="statusBig" customIconColor="yellow-normal" />}
        title={t('GLOBAL.MAINTENANCE_MODE')}
        subtitle={t('GLOBAL.MAINTENANCE_MODE_DESCRIPTION')}
      />
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({ retry: { alignSelf: 'center', marginTop: MARGIN.DEFAULT } });

import { useNavigation } from '@react-navigation/native';
import { DrawerTypes } from '../../app/settings';
import { useTranslation } from '../../i18n/i18n';
import { GenericDrawer } from '../../ui';
import { type OnboardingStackNavigation, OnboardingStackScreen } from './routes';
import { QiroStoreLocation } from './signup/QiroStoreLocation';

interface SignUpDrawersProps {
  drawerType: DrawerTypes;
  closeDrawer: () => void;
}

const ResetPasswordDrawer = ({ closeDrawer }: Pick<SignUpDrawersProps, 'closeDrawer'>) => {
  const { t } = useTranslation();
  // The drawer lies outside the stack, so this is the navigation of the whole app, which finds the screen anyway.
  const { navigate } = useNavigation<OnboardingStackNavigation>();

  const abort = () => {
    closeDrawer();
    navigate(OnboardingStackScreen.LOGIN);
  };

  return (
    <GenericDrawer
      title={t('FORGOT_PASSWORD.DRAWER.TITLE')}
      description={t('FORGOT_PASSWORD.DRAWER.DESCRIPTION')}
      buttonText={t('FORGOT_PASSWORD.DRAWER.BUTTON_CONTINUE')}
      onButtonPress={closeDrawer}
      linkText={t('GLOBAL.CANCEL')}
      onLinkPress={abort}
    />
  );
};

/** The content of the global drawer for the screens before the login. */
export const SignUpDrawers = ({ drawerType, closeDrawer }: SignUpDrawersProps) => {
  if (drawerType === DrawerTypes.SIGNUP_QIRO_POINT_LOCATION) return <QiroStoreLocation closeDrawer={closeDrawer} />;
  if (drawerType === DrawerTypes.RESET_PASSWORD) return <ResetPasswordDrawer closeDrawer={closeDrawer} />;
  return null;
};

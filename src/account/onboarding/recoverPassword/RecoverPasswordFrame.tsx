/*
 * Gives both steps of the password recovery the same header, progress and sticky button, so that a
 * step supplies just its number, its button and its content. Going back leaves the current screen
 * directly. Aborting only puts a drawer type in the store; the drawer for it then asks the user
 * and leads to the login.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { DrawerTypes, settingsActions } from '../../../app/settings';
import { useAppDispatch } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonText, DEFAULT_BUTTON_STICKY_VIEW_STYLE, ProgressHeader, ScreenContainer } from '../../../ui';

interface RecoverPasswordFrameProps {
  /**
   * Counts from 1 up to the fixed `totalStep` of 2: the address form is step 1 and the
   * confirmation is step 2.
   */
  step: number;
  /**
   * Without `disabled` the button gets undefined and can be pressed, as on the second step.
   */
  button: { text: string; disabled?: boolean; onPress: () => void };
  children: ReactNode;
}

/** The frame of the two screens for a forgotten password. */
export const RecoverPasswordFrame = ({ step, button, children }: RecoverPasswordFrameProps) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // Taken from the context, so the screens need not pass their `navigation`; the frame therefore
  // has to be rendered inside a navigator.
  const { goBack } = useNavigation();

  return (
    <ScreenContainer
      header={
        <ProgressHeader
          title={t('FORGOT_PASSWORD.TITLE')}
          step={step}
          totalStep={2}
          onPressBack={goBack}
          onPressAbort={() => dispatch(settingsActions.setDrawer({ drawerType: DrawerTypes.RESET_PASSWORD }))}
        />
      }
      stickyFooter={
        <ButtonText disabled={button.disabled} onPress={button.onPress} style={DEFAULT_BUTTON_STICKY_VIEW_STYLE}>
          {button.text}
        </ButtonText>
      }
    >
      {children}
    </ScreenContainer>
  );
};

/*
 * Shows a switch for a board's password protection and a masked field for the password.
 * `useManagePassword` holds the state, decides when saving is possible and does the saving, while
 * this screen connects that to the controls. What the field allows depends on the protection at
 * opening as well as on the switch.
 */
import { View } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonFooter, ButtonText, ScreenContainer, SimpleHeader, Text, ToggleSwitch } from '../../../ui';
import { screenStyles } from '../screenStyles';
import { BoardPasswordField } from './BoardPasswordField';
import { useManagePassword } from './useManagePassword';

/** Turns a board's password protection on or off. */
export const ManagePasswordAutomation = (props: MainStackProps<MainStackScreen.MANAGE_PASSWORD_AUTOMATION>) => {
  // `wasOn` is the state the screen was opened with; `isOn` is what the switch shows now.
  const { initialActivePasswordState: wasOn, initialPasswordState } = props.route.params;
  const { t } = useTranslation();
  const { size, password, setPassword, isOn, flipSwitch, edit, canSave, save } = useManagePassword(props);
  // Follows `wasOn`, so flipping the switch does not change the title.
  const title = t(wasOn ? 'MANAGE_PASSWORD_AUTOMATION.TITLE_ACCESS' : 'MANAGE_PASSWORD_AUTOMATION.TITLE_ACTIVE');

  // If protection was on, the field is disabled and offers an edit icon that calls `edit`. If it
  // was off, the field opens for typing once the switch is on.
  return (
    <ScreenContainer
      header={<SimpleHeader rightItems={{ text: t('GLOBAL.CANCEL'), onRightButtonPress: props.navigation.goBack }} />}
      stickyFooter={
        <ButtonFooter>
          <ButtonText disabled={!canSave} onPress={save}>
            {t('MANAGE_PASSWORD_AUTOMATION.BUTTON')}
          </ButtonText>
        </ButtonFooter>
      }
    >
      <View style={screenStyles.page}>
        <View style={screenStyles.switchRow}>
          <Text type="TEXT_H4" role="heading" customStyle={screenStyles.switchText}>
            {title}
          </Text>
          <ToggleSwitch aria-label={title} value={isOn} onValueChange={flipSwitch} />
        </View>
        <BoardPasswordField
          size={size}
          value={password}
          setValue={setPassword}
          disabled={wasOn || !isOn}
          showErrorWhenFocusToo
          showAlwaysSupportText={isOn && initialPasswordState === undefined}
          showEditIconInPasswordInput={wasOn}
          onEditPress={edit}
        />
      </View>
    </ScreenContainer>
  );
};

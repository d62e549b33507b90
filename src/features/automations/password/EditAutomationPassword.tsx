/*
 * Asks for a board's current password and a new one, then writes the change. The first field
 * decides `isAccepted`, which unlocks the second field and, together with a valid new password,
 * the save button. In a local installation the first field must equal the password from the route;
 * elsewhere it just needs a valid form.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { useAppSelector } from '../../../app/storeHooks';
import { installationsSelectors } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonFooter, ButtonText, ScreenContainer, SimpleHeader, Text } from '../../../ui';
import { screenStyles } from '../screenStyles';
import { isInLocalInstallation } from '../status/automationStatus.selectors';
import { BoardPasswordField } from './BoardPasswordField';
import { isValidPassword } from './boardPassword';
import { useWritePassword } from './useWritePassword';

export const EditAutomationPassword = ({
  route,
  navigation,
}: MainStackProps<MainStackScreen.EDIT_PASSWORD_AUTOMATION>) => {
  // `currentPassword` matters for a local installation alone; otherwise nothing here reads it.
  const { deviceId, currentPassword } = route.params;
  const { t } = useTranslation();
  const size = useAppSelector((state) => installationsSelectors.getAutomationPasswordSize(state, deviceId));
  const isLocal = useAppSelector((state) => isInLocalInstallation(state, deviceId));
  const writePassword = useWritePassword(deviceId);
  // Kept as text, so that "0012" and "12" stay different in the comparison below.
  const [passwordOld, setPasswordOld] = useState('');
  const [passwordNew, setPasswordNew] = useState('');

  // Only a local password can be compared here. The cloud checks the current password when it writes the new one.
  const isAccepted = isLocal ? passwordOld === currentPassword : isValidPassword(passwordOld, size);
  // With "1234" in the route, typing "123" shows the text for no match and "1234" the one for a
  // match; an empty field shows neither. When the installation is not local this is false, which
  // adds no props when spread, so the field keeps its usual hint about the size.
  const comparison = isLocal && {
    showSupportingText: passwordOld !== '',
    supportingText: t(isAccepted ? 'EDIT_AUTOMATION_PASSWORD.MATCH' : 'EDIT_AUTOMATION_PASSWORD.NOT_MATCH'),
  };
  // Also closes the screen below, which still shows the old password.
  const save = () => writePassword({ passwordOld, passwordNew }, () => navigation.pop(2));

  // The button checks `isAccepted` as well as the new password: if the old one is altered
  // afterwards, the second field is disabled but keeps its text, which could still be valid.
  return (
    <ScreenContainer
      header={<SimpleHeader title={t('EDIT_AUTOMATION_PASSWORD.TITLE')} onBackPress={navigation.goBack} />}
      stickyFooter={
        <ButtonFooter>
          <ButtonText disabled={!isAccepted || !isValidPassword(passwordNew, size)} onPress={save}>
            {t('MANAGE_PASSWORD_AUTOMATION.BUTTON')}
          </ButtonText>
        </ButtonFooter>
      }
    >
      <View style={screenStyles.page}>
        <Text type="TEXT_L8">{t('EDIT_AUTOMATION_PASSWORD.ACTUAL_PASS')}</Text>
        <BoardPasswordField
          testID="current-password"
          size={size}
          value={passwordOld}
          setValue={setPasswordOld}
          isError={!isAccepted}
          supportTextIcon={isAccepted ? 'success-icon' : 'close'}
          {...comparison}
        />
        <Text type="TEXT_L8">{t('EDIT_AUTOMATION_PASSWORD.NEW_PASS')}</Text>
        <BoardPasswordField
          testID="new-password"
          size={size}
          value={passwordNew}
          setValue={setPasswordNew}
          autoFocus
          disabled={!isAccepted}
          showAlwaysSupportText
        />
      </View>
    </ScreenContainer>
  );
};

/*
 * Lets the user type a new name for the selected safety input or ask for the board's own name
 * back. Both ways go through the same rename hook, which sends the edit, fetches the inputs again
 * and then calls back to show the list. The selection in the store must last until then, since the
 * hook does nothing without one.
 */
import { useState } from 'react';
import { Keyboard, View } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useBackInterceptor } from '../../../app/navigation/useBackInterceptor';
import type { RootState } from '../../../app/store';
import { useAppDispatch, useAppSelector } from '../../../app/storeHooks';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import {
  BOTTOM_SHEET_ID,
  ButtonFooter,
  ButtonText,
  Inputs,
  ScreenContainer,
  SimpleHeader,
  Text,
  useBottomSheet,
  useBusyOverlay,
} from '../../../ui';
import { screenStyles } from '../screenStyles';
import { RestoreInstallation } from './RestoreInstallation';
import { useRenameSafetyInput } from './useRenameSafetyInput';

/**
 * A rename is two requests in a row, the edit and then the new fetch of the list. Watching both
 * loaders keeps the overlay up during the second one too.
 */
const isRenaming = (state: RootState) =>
  installationsSelectors.getEditAutomationSafetyInputLoader(state) ||
  installationsSelectors.getAutomationSafetyInputsLoader(state);

/** Renames the safety input that is selected in the store. */
export const ModifyAutomationSafetyInput = ({
  route,
  navigation,
}: MainStackProps<MainStackScreen.MODIFY_AUTOMATION_SAFETY_INPUT>) => {
  const { deviceId } = route.params;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { open, close } = useBottomSheet();
  const rename = useRenameSafetyInput(deviceId, 'modify-automation-safety-input', 'onButtonPress');
  const name = useAppSelector((state) => installationsSelectors.getAutomationSelectedSafetyInput(state)?.input.name);
  // Undefined until the user edits the field, which then shows the current name. Once the text is
  // cleared it is an empty string, which `??` keeps: the field stays empty instead of jumping back
  // to the old name, and saving is disabled.
  const [typed, setTyped] = useState<string>();
  useBusyOverlay(useAppSelector(isRenaming));

  const showList = () => navigation.navigate(MainStackScreen.AUTOMATION_SAFETY_INPUTS, { deviceId });

  // Clears the selection when the user goes back, so that it does not linger in the store after
  // the screen is left.
  useBackInterceptor(navigation, () => dispatch(installationsActions.resetAutomationSelectedSafetyinput()));

  const onButtonPress = () => {
    Keyboard.dismiss();
    // An empty name must not get through here, because the rename hook would take it as a request
    // to restore the board's name.
    if (typed) rename(typed, showList);
  };

  // The drawer gets the same callback as saving, so a successful restore also ends on the list.
  const askToRestore = () =>
    open({
      id: BOTTOM_SHEET_ID.EDIT_AUTOMATION_SAFETY_INPUT,
      content: <RestoreInstallation automationId={deviceId} onAbortPress={close} onRestoreEnd={showList} />,
    });

  return (
    <ScreenContainer
      header={<SimpleHeader title={name} onBackPress={navigation.goBack} />}
      stickyFooter={
        <ButtonFooter link={{ text: t('GLOBAL.RESTORE'), onPress: askToRestore }}>
          <ButtonText disabled={!typed} onPress={onButtonPress}>
            {t('GLOBAL.SAVE')}
          </ButtonText>
        </ButtonFooter>
      }
    >
      <View style={screenStyles.page}>
        <Text type="TEXT_H4" role="heading">
          {t('MODIFY_AUTOMATION_SAFETY_INPUTS.TITLE')}
        </Text>
        <Inputs
          id="nameSafetyInput"
          placeholder={t('MODIFY_AUTOMATION_SAFETY_INPUTS.NAME_PLACEHOLDER')}
          autoCapitalize="sentences"
          value={typed ?? name}
          setValue={setTyped}
        />
      </View>
    </ScreenContainer>
  );
};

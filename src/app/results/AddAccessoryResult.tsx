import { useState } from 'react';
import { TransmitterTypeEnum } from '../../domain/enumerations/boardUsers';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import { useInstallation } from '../../domain/installations/useInstallation';
import { useTranslation } from '../../i18n/i18n';
import type { TranslationKey } from '../../i18n/resources';
import { routesToAutomation, useRebuiltStack } from '../navigation/mainStackRoutes';
import type { ResultsStackProps } from '../navigation/routeParams';
import { MainStackScreen, type ResultsStackScreen } from '../navigation/routes';
import { useAppDispatch, useAppSelector } from '../storeHooks';
import { SuccessPage } from './SuccessPage';
import { useBoardUsersRefresh } from './useBoardUsersRefresh';
import { useRefreshedGroup } from './useRefreshedGroup';

const KINDS: Partial<Record<TransmitterTypeEnum, TranslationKey>> = {
  [TransmitterTypeEnum.KEYBOARD]: 'CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.KEYBOARD_TITLE',
  [TransmitterTypeEnum.RADIO_CONTROL]: 'CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.RADIO_TITLE',
  [TransmitterTypeEnum.TRANSPONDER]: 'CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.TRANSPONDER_TITLE',
};

/** The result page for a new or edited board user. */
export const AddAccessoryResult = ({
  route,
  navigation,
}: ResultsStackProps<ResultsStackScreen.ADD_ACCESSORY_RESULT>) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const rebuildStack = useRebuiltStack();
  const { isNewInstallation, isEdit, transmitterType, ...automation } = route.params;
  const { deviceId } = automation;

  const { selectedDevice } = useInstallation(deviceId);
  const createdAutomation = useAppSelector(installationsSelectors.getCreatedAutomation);
  // Read once, because the form resets it when it unmounts.
  const [isScannedByQrCode] = useState(useAppSelector(installationsSelectors.getIsScannedByQrCode));
  const selectedGroup = useAppSelector(installationsSelectors.getSelectedGroup);
  const group = useRefreshedGroup(deviceId);
  useBoardUsersRefresh(deviceId);

  const kind = KINDS[transmitterType];

  const goOn = () => {
    dispatch(installationsActions.resetAddAccessory());
    dispatch(installationsActions.setSelectedTransmitterGroup(group ?? selectedGroup));

    const editedGroup = isEdit ? group : undefined;
    if (isNewInstallation || createdAutomation) {
      rebuildStack([
        ...routesToAutomation({ siteId: selectedDevice?.SiteId, ...automation }),
        { name: MainStackScreen.TRANSMITTER_LIST, params: automation },
        ...(editedGroup
          ? [{ name: MainStackScreen.TRANSMITTER_DETAILS, params: { ...automation, group: editedGroup } } as const]
          : []),
      ]);
    } else if (editedGroup && !isScannedByQrCode) {
      navigation.navigate(MainStackScreen.TRANSMITTER_DETAILS, { ...automation, group: editedGroup });
    } else {
      navigation.navigate(MainStackScreen.TRANSMITTER_LIST, automation);
    }
  };

  const addAnother = () => {
    dispatch(installationsActions.clearSelectedTransmitter());
    dispatch(installationsActions.resetSelectedGroup());
    dispatch(installationsActions.resetAddAccessory());
    navigation.replace(MainStackScreen.CHOOSE_TRANSMITTER, { isNewInstallation, ...automation });
  };

  return (
    <SuccessPage
      // The same screen as for `onPress`: a remote control without any buttons left has no details to show.
      wayBackTo={isEdit && !group ? MainStackScreen.TRANSMITTER_LIST : undefined}
      title={t('CONFIGURATION_DEVICE.CONFIGURATION_RESULT.SUCCESS_ADD_ACCESSORY_TITLE', {
        transmitterType: kind && t(kind),
      })}
      subtitle={t('CONFIGURATION_DEVICE.CONFIGURATION_RESULT.SUCCESS_ADD_ACCESSORY_SUBTITLE')}
      textButton={t('GLOBAL.CONTINUE')}
      onPress={goOn}
      textLink={t('CONFIGURATION_DEVICE.CONFIGURATION_RESULT.SUCCESS_ADD_ACCESSORY_BTN_LINK')}
      onPressLink={addAnother}
      hasBottomLink={!isEdit}
    />
  );
};

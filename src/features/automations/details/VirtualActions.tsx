import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { VirtualAutomationActionType } from '../../../domain/enumerations/automations';
import { useTranslation } from '../../../i18n/i18n';
import { Text, VirtualAutomationItemCard } from '../../../ui';
import { virtualActions } from './useAutomationDetailsConfig';

/** The actions of a virtual automation, which has no board and therefore none of the cards. */
export const VirtualActions = ({ deviceId, isFinalUser }: { deviceId: number; isFinalUser: boolean }) => {
  const { t } = useTranslation();
  const { navigate } = useNavigation<MainStackNavigation>();

  const openAction = (type: VirtualAutomationActionType) => {
    if (type === VirtualAutomationActionType.COMMANDS)
      navigate(MainStackScreen.VIRTUAL_AUTOMATION_COMMANDS, { deviceId });
    else navigate(MainStackScreen.CONFIG_VIRTUAL_AUTOMATION_PARAMS, { deviceId, type, isFinalUser });
  };

  return (
    <View>
      <Text type="TEXT_B2" role="heading">
        {t('AUTOMATION_DETAILS.ACTIONS')}
      </Text>
      {virtualActions.map((action) => (
        <VirtualAutomationItemCard key={action.type} {...action} onVirtualElementPress={openAction} />
      ))}
    </View>
  );
};

import { useNavigation } from '@react-navigation/native';
import type { MainStackNavigation } from '../../app/navigation/routeParams';
import { MainStackScreen } from '../../app/navigation/routes';
import { useBottomSheet } from '../../ui';

// STAND-IN
export const useLocalQiroKeyFunctions = (_actions: {
  onAssistancePress: () => void;
  onStartActionAfterConnection: () => Promise<void>;
}) => {
  const { close } = useBottomSheet();
  const { navigate } = useNavigation<MainStackNavigation>();

  return {
    connectToExistentQiroKeysOrOpenDrawer: async (_onFailure: () => Promise<void>) => {
      close();
      navigate(MainStackScreen.QIRO_KEY_LIST);
    },
  };
};

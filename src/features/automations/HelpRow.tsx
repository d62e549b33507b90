import { useSupportTab } from '../../app/navigation/mainStackRoutes';
import { settingsSelectors } from '../../app/settings';
import { useAppSelector } from '../../app/storeHooks';
import { NeedAssistance } from '../../local/connectionType/NeedAssistance';

/** Opens the support tab. Hidden on the KEY's Wi-Fi, which has no internet. */
export const HelpRow = () => {
  const openSupport = useSupportTab();
  const isOnKey = useAppSelector(settingsSelectors.isLocalConnection);
  return !isOnKey && <NeedAssistance onPress={openSupport} />;
};

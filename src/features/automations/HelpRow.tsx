import { useSupportTab } from '../../app/navigation/mainStackRoutes';
import { settingsSelectors } from '../../app/settings';
import { useAppSelector } from '../../app/storeHooks';
import { NeedAssistance } from '../../local/connectionType/NeedAssistance';

/** Leads to the support tab, which is of no use on the KEY's network. */
export const HelpRow = () => {
  const openSupport = useSupportTab();
  const isOnKey = useAppSelector(settingsSelectors.isLocalConnection);
  return !isOnKey && <NeedAssistance onPress={openSupport} />;
};

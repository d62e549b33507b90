import { useNavigation } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { useGetAvailableAutomationFeatures } from '../../automations/details/useGetAvailableAutomationFeatures';
import { LockedContent } from '../../automations/password/LockedContent';
import { usePasswordGate } from '../../automations/password/usePasswordGate';
import { UpdateScreen } from '../update/UpdateScreen';

/** The `UpdateScreen` for a board, which may be locked by a password. */
export const AutomationUpdateScreen = ({
  deviceId,
  header,
  children,
}: ComponentProps<typeof UpdateScreen> & { deviceId: number }) => {
  const { goBack } = useNavigation();
  // Only the features tell whether the board can have a password, and they may not have been fetched before.
  useGetAvailableAutomationFeatures(deviceId);
  const { isLocked, hasFailed } = usePasswordGate(deviceId, goBack);

  return <UpdateScreen header={header}>{isLocked ? <LockedContent hasFailed={hasFailed} /> : children}</UpdateScreen>;
};

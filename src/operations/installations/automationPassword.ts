import { devicesApi } from '../../api';
import { settingsSelectors } from '../../app/settings';
import type { RootState } from '../../app/store';
import type { AutomationPasswordCheck } from '../../domain/records/devices';
import { boardServices } from '../../platform/boardServices';

import { accepted, refuse } from '../operation';
import { installationsOperation } from './installationsOperation';
import { requireInstallation } from './requirements';

// The password that a board asks for. That of a local installation's board only the board itself knows.

type BoardOfSite = { siteId: number; automationId?: number };

/** Whether the board itself is to be asked. Ends the operation where neither it nor the cloud can be reached. */
const isAskedOnSite = (state: RootState, { siteId }: BoardOfSite) => {
  const { isLocal } = requireInstallation(state, siteId);
  if (isLocal && !settingsSelectors.isLocalConnection(state)) refuse({ message: 'ERROR NO CONNECTED TO LOCAL SITE' });
  if (!isLocal && settingsSelectors.isOffline(state)) refuse({ message: 'ERROR NO CONNECTED TO INTERNET' });
  return isLocal;
};

const requireId = ({ automationId }: BoardOfSite) => automationId ?? refuse({ message: 'AUTOMATION ID IS UNDEFINED' });

/** A board on site tells its password; the cloud only whether the given one is right. */
type PasswordReading = {
  localResponse?: Awaited<ReturnType<typeof boardServices.readPassword>>;
  connectedResponse?: AutomationPasswordCheck;
};

/** Without a password it only tells whether the board has one. */
export const readAutomationPassword = installationsOperation(
  'READ_PASSWORD',
  'readAutomationPassword',
  async ({ password, ...board }: BoardOfSite & { password?: string }, { getState }): Promise<PasswordReading> => {
    if (isAskedOnSite(getState(), board)) {
      const localResponse = await boardServices.readPassword();
      return localResponse.Success ? { localResponse } : refuse({ message: 'ERROR ON READ PASSWORD' });
    }
    return { connectedResponse: accepted(await devicesApi.verifyAutomationPassword(requireId(board), password)).data };
  },
);

/** Without a new password the board asks for none any more. */
export const writeAutomationPassword = installationsOperation(
  'WRITE_PASSWORD',
  'writeAutomationPassword',
  async (
    { passwordOld, passwordNew, ...board }: BoardOfSite & { passwordOld?: number; passwordNew?: number },
    { getState },
  ) => {
    if (isAskedOnSite(getState(), board)) {
      const { Success } = await boardServices.writePassword(passwordNew !== undefined, passwordNew);
      return Success || refuse({ message: 'ERROR WRITE PASSWORD' });
    }
    accepted(
      await devicesApi.updateAutomationPassword(requireId(board), passwordOld?.toString(), passwordNew?.toString()),
    );
    return true;
  },
);

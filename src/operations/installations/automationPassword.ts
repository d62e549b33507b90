import { devicesApi } from '../../api';
import type { RootState } from '../../app/store';
import type { AutomationPasswordCheck } from '../../domain/records/devices';
import { boardServices } from '../../platform/boardServices';
import { accepted, refuse } from '../operation';
import { roadWhileOnline } from '../roadTo';
import { installationsOperation } from './installationsOperation';
import { requireInstallation } from './requirements';

// The password that an automation's board asks for. For a local installation, only the board itself knows the password.

type BoardOfSite = { siteId: number; automationId?: number };

const requireId = ({ automationId }: BoardOfSite) => automationId ?? refuse({ message: 'AUTOMATION ID IS UNDEFINED' });

const roadToPassword = (state: RootState, board: BoardOfSite) => {
  requireInstallation(state, board.siteId);
  return roadWhileOnline(state, requireId(board));
};

/** A board on site returns its password. The cloud only answers whether the given password is right. */
type PasswordReading = {
  localResponse?: Awaited<ReturnType<typeof boardServices.readPassword>>;
  connectedResponse?: AutomationPasswordCheck;
};

/** Without a `password`, the cloud only answers whether the board has one. */
export const readAutomationPassword = installationsOperation(
  'READ_PASSWORD',
  'readAutomationPassword',
  async ({ password, ...board }: BoardOfSite & { password?: string }, { getState }): Promise<PasswordReading> => {
    if (roadToPassword(getState(), board) === 'board') {
      const localResponse = await boardServices.readPassword();
      return localResponse.Success ? { localResponse } : refuse({ message: 'ERROR ON READ PASSWORD' });
    }
    return { connectedResponse: accepted(await devicesApi.verifyAutomationPassword(requireId(board), password)).data };
  },
);

/** Without `passwordNew`, the board's password is removed. */
export const writeAutomationPassword = installationsOperation(
  'WRITE_PASSWORD',
  'writeAutomationPassword',
  async (
    { passwordOld, passwordNew, ...board }: BoardOfSite & { passwordOld?: number; passwordNew?: number },
    { getState },
  ) => {
    if (roadToPassword(getState(), board) === 'board') {
      const { Success } = await boardServices.writePassword(passwordNew !== undefined, passwordNew);
      return Success || refuse({ message: 'ERROR WRITE PASSWORD' });
    }
    accepted(
      await devicesApi.updateAutomationPassword(requireId(board), passwordOld?.toString(), passwordNew?.toString()),
    );
    return true;
  },
);

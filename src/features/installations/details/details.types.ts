import type { MainStackNavigation, MainStackParams } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';

export type InstallationDetailsParams = MainStackParams[MainStackScreen.INSTALLATION_DETAILS];

/** What the screen of an installation passes to its hooks. */
export type InstallationDetailsContext = InstallationDetailsParams & { navigation: MainStackNavigation };

import type { MainStackNavigation, OnBehalf } from '../../../app/navigation/routeParams';
import type { SiteDevice } from '../../../domain/records/installations';

/** What the screen of a gateway's details passes to its hooks. */
export type GatewayContext = OnBehalf & {
  navigation: Pick<MainStackNavigation, 'navigate' | 'push'>;
  device: SiteDevice;
  canAddNewDevice: boolean;
};

/** One card of a grid. Only with `canMyRole: false` is it hidden from the user. */
export type MenuCard = { text: string; iconName: string; onPress: () => void; canMyRole?: boolean };

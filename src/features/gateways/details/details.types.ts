import type { MainStackNavigation, OnBehalf } from '../../../app/navigation/routeParams';
import type { SiteDevice } from '../../../domain/records/installations';

/** What every hook of a gateway's details works on. */
export type GatewayContext = OnBehalf & {
  navigation: Pick<MainStackNavigation, 'navigate' | 'push'>;
  device: SiteDevice;
  canAddNewDevice: boolean;
};

/** One card of a grid. Without `canMyRole` everybody sees it. */
export type MenuCard = { text: string; iconName: string; onPress: () => void; canMyRole?: boolean };

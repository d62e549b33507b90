import { accessControlSection } from './accessControl';
import { boardUsersSection } from './boardUsers';
import { boxedGatewaysSection } from './boxedGateways';
import { cloudSection } from './cloud';
import { devicesSection } from './devices';
import { entryPanelsSection } from './entryPanels';
import { gatesSection } from './gates';
import { localSitesSection } from './localSites';
import { mailboxSection } from './mailbox';
import { phoneSection } from './phone';
import type { Section } from './section';
import { smsSection } from './sms';
import { wifiDevicesSection } from './wifiDevices';

/** The world's page, from top to bottom. */
// biome-ignore format: one section a line
export const SECTIONS: Section[] = [
  phoneSection,
  mailboxSection,
  smsSection,
  boxedGatewaysSection,
  devicesSection,
  gatesSection,
  wifiDevicesSection,
  entryPanelsSection,
  boardUsersSection,
  accessControlSection,
  cloudSection,
  localSitesSection,
];

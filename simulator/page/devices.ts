import { CloudFwUpgradeStates } from '../wire/devices';
import type { Section } from './section';

const { CLOUD_FW_UPGRADE_STATE_READY: READY, CLOUD_FW_UPGRADE_STATE_FAILED_TIMEOUT: FAILED } = CloudFwUpgradeStates;

export const devicesSection: Section = {
  title: 'Devices in the cloud',
  rows: ({ clouds: { prod } }) =>
    prod.sites.flatMap((site) =>
      prod.devices
        .filter(({ siteId }) => siteId === site.id)
        .map((device) => ({
          name: `${site.name}: ${device.name} (${device.id})`,
          state: device.isOnline ? 'online' : 'offline',
          controls: [
            {
              label: device.isOnline ? 'Take offline' : 'Bring online',
              run: () => {
                device.isOnline = !device.isOnline;
              },
            },
            {
              label: device.firmwareUpdate === FAILED ? 'Forget its failed update' : 'Let its update fail',
              run: () => {
                device.firmwareUpdate = device.firmwareUpdate === FAILED ? READY : FAILED;
              },
            },
          ],
        })),
    ),
};

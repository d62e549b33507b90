import type { Section } from './section';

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
          ],
        })),
    ),
};

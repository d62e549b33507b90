import { changeFromOtherPhone, deleteFromOtherPhone } from '../cloud/otherPhone';
import type { Section } from './section';

export const localSitesSection: Section = {
  title: 'Local installations in the cloud',
  rows: ({ clouds: { prod: cloud } }) =>
    cloud.localSites.map((site) => ({
      name: `Local installation ${site.Id}`,
      state: [
        site.Name,
        `of ${cloud.accounts.find(({ id }) => id === site.OwnerId)?.username}`,
        ...(site.LocalDevices ?? []).map(
          ({ Name, Boardusers, Backups }) => `${Name} (${Boardusers.length} board users, ${Backups.length} backups)`,
        ),
      ].join(', '),
      controls: [
        {
          label: 'Rename on another phone',
          fields: [{ name: 'Name', value: site.Name }],
          run: ({ Name }) => changeFromOtherPhone(cloud, site, { Name }),
        },
        { label: 'Delete on another phone', run: () => void deleteFromOtherPhone(cloud, site) },
      ],
    })),
};

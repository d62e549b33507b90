import { ResponseCodes } from '../wire/codes';
import type { Section } from './section';

const PATH = [{ name: 'Path', value: '/' }];

export const cloudSection: Section = {
  title: 'The cloud',
  rows: ({ clouds: { prod }, clock, complaints }) => [
    {
      name: 'Maintenance',
      state: prod.isInMaintenance ? 'under way' : 'none',
      controls: [
        {
          label: prod.isInMaintenance ? 'End' : 'Begin',
          run: () => {
            prod.isInMaintenance = !prod.isInMaintenance;
          },
        },
      ],
    },
    {
      name: 'The next request whose path holds a text',
      state: prod.faults.haveMet() ? 'goes well' : 'will go wrong',
      controls: [
        {
          label: 'Refuse',
          fields: PATH,
          run: ({ Path }) => prod.faults.refuseNext(Path, ResponseCodes.RESP_CODE_REQ_TIMEOUT, 'refused by hand'),
        },
        { label: 'Leave unanswered', fields: PATH, run: ({ Path }) => prod.faults.ignoreNext(Path) },
      ],
    },
    {
      name: 'Sessions',
      controls: [
        { label: 'Let the tokens expire', run: prod.sessions.expireAll },
        { label: 'End them all', run: prod.sessions.revokeAll },
      ],
    },
    { name: 'Time', controls: [{ label: 'A minute later', run: () => clock.advance(60_000) }] },
    { name: 'What the app should never have sent', state: complaints.join('\n') || 'nothing' },
  ],
};

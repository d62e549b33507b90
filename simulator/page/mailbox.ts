import { isDeepStrictEqual } from 'node:util';
import type { Cloud } from '../cloud/cloud';
import { type Mail, newPassword } from '../cloud/registration';
import { acceptTransfer } from '../cloud/sites';
import type { Row, Section } from './section';

const accountOf = ({ accounts }: Cloud, { to }: Mail) => {
  const account = accounts.find(({ username }) => username === to.toLowerCase());
  if (!account) throw new Error(`${to} has no account.`);
  return account;
};

const nameOf = (things: { id: number; name: string }[], { subjectId }: Mail) =>
  `"${things.find(({ id }) => id === subjectId)?.name ?? subjectId}"`;

const EXPIRED = 'This link has been used or withdrawn.';

/** The text of each kind of mail, and what its links do */
const CONTENTS: Record<Mail['about'], (cloud: Cloud, mail: Mail) => Omit<Row, 'name'>> = {
  registration: (cloud, mail) => ({
    state: 'Please confirm your e-mail address.',
    controls: [
      {
        label: 'Confirm',
        run: () => {
          accountOf(cloud, mail).isConfirmed = true;
          return `${mail.to} can log in now.`;
        },
      },
    ],
  }),
  password: (cloud, mail) => ({
    state: 'Choose a new password.',
    controls: [
      {
        label: 'Set password',
        fields: [{ name: 'Password' }],
        run: ({ Password }) => {
          if (!newPassword.safeParse(Password).success) {
            throw new Error('It takes 8 characters, with a capital, a small letter and a digit.');
          }
          accountOf(cloud, mail).password = Password;
          return `${mail.to} has a new password.`;
        },
      },
    ],
  }),
  transfer: (cloud, mail) => ({
    state: `The installation ${nameOf(cloud.sites, mail)} is waiting for you to take it over.`,
    controls: [
      {
        label: 'Accept transfer',
        run: () => {
          const pending = cloud.transfers.find(
            ({ siteId, email, isAccepted }) => siteId === mail.subjectId && email === mail.to && !isAccepted,
          );
          if (!pending) throw new Error(EXPIRED);
          const { firstName } = accountOf(cloud, mail);
          acceptTransfer(cloud, pending.id);
          return `The installation belongs to ${firstName} now.`;
        },
      },
    ],
  }),
  invitation: (cloud, mail) => ({
    state: `You are invited to use the gateway ${nameOf(cloud.devices, mail)}.`,
    controls: [
      {
        label: 'Accept invitation',
        run: () => {
          const pending = cloud.shares.find(
            ({ deviceId, email, accountId }) => deviceId === mail.subjectId && email === mail.to && !accountId,
          );
          if (!pending) throw new Error(EXPIRED);
          pending.accountId = accountOf(cloud, mail).id;
          return `${mail.to} can use the gateway now.`;
        },
      },
    ],
  }),
};

/** The mails of seeded transfers and invitations that are still pending: they were sent before the world began. */
const earlierMails = ({ transfers, shares, mails }: Cloud) =>
  [
    ...transfers
      .filter(({ isAccepted }) => !isAccepted)
      .map(({ email, siteId }): Mail => ({ to: email, about: 'transfer', subjectId: siteId })),
    ...shares
      .filter(({ accountId }) => !accountId)
      .map(({ email, deviceId }): Mail => ({ to: email, about: 'invitation', subjectId: deviceId })),
  ].filter((waiting) => !mails.some((mail) => isDeepStrictEqual(mail, waiting)));

export const mailboxSection: Section = {
  title: 'Mails',
  rows: ({ clouds }) => [
    ...earlierMails(clouds.prod).map((mail) => ({
      name: `Earlier, to ${mail.to}`,
      ...CONTENTS[mail.about](clouds.prod, mail),
    })),
    ...Object.entries(clouds).flatMap(([environment, cloud]) =>
      cloud.mails.map((mail, at) => ({
        name: `${at + 1}. to ${mail.to}${environment === 'prod' ? '' : ` (${environment})`}`,
        ...CONTENTS[mail.about](cloud, mail),
      })),
    ),
  ],
};

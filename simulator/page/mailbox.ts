import type { Cloud } from '../cloud/cloud';
import { type Mail, newPassword } from '../cloud/registration';
import type { Row, Section } from './section';

const accountOf = ({ accounts }: Cloud, { to }: Mail) => {
  const account = accounts.find(({ username }) => username === to.toLowerCase());
  if (!account) throw new Error(`${to} has no account.`);
  return account;
};

/** What each kind of mail says, and what its links do. */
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
  transfer: () => ({ state: 'An installation is waiting for you.' }),
};

export const mailboxSection: Section = {
  title: 'Mails',
  rows: ({ clouds }) =>
    Object.entries(clouds).flatMap(([environment, cloud]) =>
      cloud.mails.map((mail, at) => ({
        name: `${at + 1}. to ${mail.to}${environment === 'prod' ? '' : ` (${environment})`}`,
        ...CONTENTS[mail.about](cloud, mail),
      })),
    ),
};

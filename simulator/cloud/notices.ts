/*
 * Serves a fixed set of notices at a single GET route. Each request turns the day counts in the
 * table into dates by the simulator's clock, so a notice keeps the same age whenever the simulator
 * runs. The requested language is checked and echoed, but it does not change the titles or texts.
 */
import { Hono } from 'hono';
import { z } from 'zod';
import { accepted, readQuery } from './answers';
import type { Cloud } from './cloud';

/** The cloud's messages to all users. The text is HTML. */
const NOTICES: [daysAgo: number, days: number, title: string, text: string][] = [
  [75, 30, 'Welcome to your installations', '<p>All your sites, gateways and automations are now in one place.</p>'],
  [48, 14, 'Spring check', '<p>Test the safety inputs once a year. <b>It takes five minutes.</b></p>'],
  [
    31,
    10,
    'New training dates',
    '<p>See the <a href="https://example.com/training" target="_blank">training calendar</a>.</p>',
  ],
  [12, 30, 'Firmware 2.4.0', '<p>The new version shortens the start of all gateways.</p><ul><li>Install it</li></ul>'],
  [5, 20, 'Shorter support hours', '<p>On Friday the support line closes at noon.</p>'],
  [3, 20, 'Photocells in frost', '<p>Clean the lenses before you look for a fault.</p>'],
  [1, 2, 'Maintenance tonight', '<p>Between 2 and 3 a.m. commands may take longer.</p>'],
  [0, 7, 'Maintenance done', '<p>Everything runs again. Thank you for your patience.</p>'],
];

export const noticeRoutes = ({ clock }: Cloud) =>
  new Hono().get('/v1/notifications', (context) => {
    // The query needs both a dotted app name and a language such as de-DE. The strict object
    // refuses further parameters.
    const { language } = readQuery(
      context,
      z.strictObject({ appid: z.string().regex(/^\w+(\.\w+)+$/), language: z.string().regex(/^[a-z]{2}-[A-Z]{2}$/) }),
    );
    // Ended notices are sent too: [75, 30] started 75 days ago and ended 45 days ago, while [5,
    // 20] runs for another 15 days. Identifiers follow the position, 601 to 608, so a row inserted
    // in the middle renumbers those after it.
    return accepted(
      NOTICES.map(([daysAgo, days, title, text], index) => ({
        NotificationId: 601 + index,
        Language: language,
        Title: title,
        Text: text,
        StartAt: clock.iso(-daysAgo),
        EndAt: clock.iso(days - daysAgo),
      })),
    );
  });

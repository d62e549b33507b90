import { Hono } from 'hono';
import type { Cloud } from './cloud/cloud';

/** The page names the simulated world, so that nobody takes it for a page that has failed to load. */
const page = (heading: string, text = '', status = 200) =>
  new Response(
    `<!doctype html><meta name="viewport" content="width=device-width"><title>${heading}</title>
    <body style="font-family: sans-serif; margin: 24px; overflow-wrap: anywhere"><h1>${heading}</h1><p>${text}</p>
    <p><small>The simulated world shows this in place of the maker's web page.</small></p>`,
    { status, headers: { 'Content-Type': 'text/html; charset=utf-8' } },
  );

const escapeHtml = (text: string) => text.replace(/[<>&"]/g, (character) => `&#${character.charCodeAt(0)};`);

/** The manufacturer's public web site. Each page, video and manual only shows its own address. */
export const makerSite = () =>
  new Hono().get('/maker/*', ({ req }) => {
    const { pathname, search } = new URL(req.url);
    return page('QIRO', escapeHtml(decodeURI(pathname + search)));
  });

/** Each legal page exists in the app's nine languages. */
const LEGAL_PAGE =
  /^(condizioni_generali_(technician|user)|privacy|informativa_dati_registrati)_(de|en|es|fr|it|nl|pl|ru|sk)\.html$/;

/** The web site of one cloud. Its help page recognises the user by the token in the address. */
export const cloudSite = ({ sessions }: Cloud) =>
  new Hono()
    .get('/tools/accessories/helper', ({ req }) => {
      const visitor = sessions.accountOf(req.query('token') ?? '');
      return visitor ? page('Help', `How can we help you, ${visitor.firstName}?`) : page('Please sign in');
    })
    .get('/assets/static_pages/:name', ({ req }, proceed) =>
      LEGAL_PAGE.test(req.param('name')) ? proceed() : page('Not found', '', 404),
    )
    .get('*', ({ req }) => page('QIROConnect', escapeHtml(decodeURI(new URL(req.url).pathname))));

import { Hono } from 'hono';
import type { Cloud } from './cloud/cloud';

const page = (heading: string, text = '') =>
  new Response(
    `<!doctype html><meta name="viewport" content="width=device-width"><title>${heading}</title>
    <body style="font-family: sans-serif; margin: 24px"><h1>${heading}</h1><p>${text}</p>`,
    { headers: { 'Content-Type': 'text/html; charset=utf-8' } },
  );

const escapeHtml = (text: string) => text.replace(/[<>&"]/g, (character) => `&#${character.charCodeAt(0)};`);

/** The maker's public web site: each of its pages, videos and manuals tells its own address. */
export const makerSite = () =>
  new Hono().get('/maker/*', ({ req }) => {
    const { pathname, search } = new URL(req.url);
    return page('QIRO', escapeHtml(decodeURI(pathname + search)));
  });

/** The web site of one cloud. Its help page knows who comes by the token in the address. */
export const cloudSite = ({ sessions }: Cloud) =>
  new Hono()
    .get('/tools/accessories/helper', ({ req }) => {
      const visitor = sessions.accountOf(req.query('token') ?? '');
      return visitor ? page('Help', `How can we help you, ${visitor.firstName}?`) : page('Please sign in');
    })
    .get('*', ({ req }) => page('QIROConnect', escapeHtml(decodeURI(new URL(req.url).pathname))));

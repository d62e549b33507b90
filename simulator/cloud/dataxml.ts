import { Hono } from 'hono';
import { accepted } from './answers';

/** The definitions of all boards, which only the board library reads */
export const dataxmlRoutes = () =>
  new Hono().get('/dataxml', () => accepted({ Version: '5.12.0', Url: '/dataxml/5.12.0.zip' }));

import { VykMessageLength } from '../data/vyka.constants';

const { MAX_ROWS } = VykMessageLength;
const MAX_PAGES = 4;

export const emptyPage = () => Array<string>(MAX_ROWS).fill('');
export const emptyMessage = () => Array<string>(MAX_PAGES * MAX_ROWS).fill('');

export const rowsOfPage = (message: string[], page: number) => message.slice(page * MAX_ROWS, (page + 1) * MAX_ROWS);

export const pagesOf = (message: string[]) =>
  Array.from({ length: Math.ceil(message.length / MAX_ROWS) }, (_, page) => rowsOfPage(message, page));

export const withPage = (message: string[], page: number, rows: string[]) => [
  ...message.slice(0, page * MAX_ROWS),
  ...rows,
  ...message.slice((page + 1) * MAX_ROWS),
];

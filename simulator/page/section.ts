import type { World } from '../world';

/** Something to fill in before a control is pressed. With `options` it is a choice. */
export type Field = { name: string; value?: string; options?: string[] };

/** What a hand can do. What `run` returns or throws is shown at the top of the page. */
export type Control = {
  label: string;
  fields?: Field[];
  run: (values: Record<string, string>) => unknown;
};

/** A thing of the world. Its name is unique in its section and stays while its state changes. */
export type Row = { name: string; state?: string; link?: string; controls?: Control[] };

/** A part of the world's page, made anew each time that the page is drawn. */
export type Section = { title: string; rows: (world: World) => Row[] };

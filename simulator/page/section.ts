import type { World } from '../world';

/** An input of a control. With `options` it is a choice. */
export type Field = { name: string; value?: string; options?: string[] };

/** An action that a person can take. The result of `run`, or its error message, is shown at the top of the page. */
export type Control = {
  label: string;
  fields?: Field[];
  run: (values: Record<string, string>) => unknown;
};

/** One item of the page. Its name is unique in its section, and stays the same while its state changes. */
export type Row = { name: string; state?: string; link?: string; controls?: Control[] };

/** A part of the page. `rows` is called each time that the page is loaded. */
export type Section = { title: string; rows: (world: World) => Row[] };

// Fields that hold a text, by the cloud's names and the app's own, in small letters. `fwReleaseNote` is none: it holds a
// text a language. Nor is `bvqAddress`, a number.
const TEXT_ENDING =
  /(?:name|desc|description|title|email|phone|productcode|power|fwversion|fwversionbl|fwversionlte)$|^(?:command|state)label/;
const TEXT_NAMES = new Set([
  ...['address', 'alias', 'clientid', 'clientinfo', 'closingnote', 'descr', 'dtfrom', 'dtto', 'keyboardcode'],
  ...[
    'keycode',
    'label',
    'language',
    'managedevice',
    'md5',
    'note',
    'serial',
    'techniciancode',
    'text',
    'timezone',
    'url',
  ],
]);
const MOMENT_FIELD = /^[A-Za-z]+(?:At|Date)$/;
/** What the cloud gets back as it sent it. */
const PASSED_ON_FIELD = 'intercoms';

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

const mendList = (list: unknown[]) => {
  // Among numbers or texts an empty place has its meaning.
  const hasGaps = list.includes(null) && list.every((entry) => entry === null || isRecord(entry));
  if (hasGaps) list.splice(0, list.length, ...list.filter(isRecord));
  for (const entry of list) makeReadable(entry);
};

type Kind = 'text' | 'moment' | 'passedOn' | 'other';

// A poll brings the same few names thousands of times.
const kinds = new Map<string, Kind>();

const tellKind = (name: string): Kind => {
  const inSmallLetters = name.toLowerCase();
  if (TEXT_NAMES.has(inSmallLetters) || TEXT_ENDING.test(inSmallLetters)) return 'text';
  if (MOMENT_FIELD.test(name)) return 'moment';
  return name === PASSED_ON_FIELD ? 'passedOn' : 'other';
};

const kindOf = (name: string) => {
  let kind = kinds.get(name);
  if (!kind) {
    kind = tellKind(name);
    kinds.set(name, kind);
  }
  return kind;
};

const mendRecord = (record: Record<string, unknown>) => {
  for (const name in record) {
    const value = record[name];
    const kind = kindOf(name);
    if (kind === 'text') {
      if (typeof value !== 'string') record[name] = typeof value === 'number' ? String(value) : undefined;
    } else if (kind === 'moment' && isRecord(value)) record[name] = undefined;
    else if (kind !== 'passedOn') makeReadable(value);
  }
};

/**
 * Mends freshly parsed JSON in place, so that one field of an unexpected kind cannot blank a screen: where a text
 * belongs there is a text or nothing, also for null, and a list of records has no gaps. What should be a list and is
 * none stays, so that its call fails and nobody takes it for an empty one.
 */
export const makeReadable = <Parsed>(parsed: Parsed): Parsed => {
  if (Array.isArray(parsed)) mendList(parsed);
  else if (isRecord(parsed)) mendRecord(parsed);
  return parsed;
};

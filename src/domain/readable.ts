// Names of text fields in lower case, the cloud's as well as the app's own. Two fields must not match: `fwReleaseNote`
// holds a record with one text for each language, and `bvqAddress` a number.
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
/** The intercoms go back to the cloud exactly as they were received, so `makeReadable` leaves this field out. */
const PASSED_ON_FIELD = 'intercoms';

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

const mendList = (list: unknown[]) => {
  // Only lists of records lose their null entries: among numbers or texts, null has a meaning.
  const hasGaps = list.includes(null) && list.every((entry) => entry === null || isRecord(entry));
  if (hasGaps) list.splice(0, list.length, ...list.filter(isRecord));
  for (const entry of list) makeReadable(entry);
};

type Kind = 'text' | 'moment' | 'passedOn' | 'other';

// Cached, because a poll brings the same few names thousands of times.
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
 * For requests that send back what the cloud has sent: the null of each text that `makeReadable` has turned into
 * undefined, which JSON would leave out.
 */
export const withNullTexts = <Body>(body: Body): Body =>
  JSON.parse(JSON.stringify(body, (name, value) => (value === undefined && kindOf(name) === 'text' ? null : value)));

/**
 * Mends freshly parsed JSON in place, so that one field of an unexpected type cannot blank a screen. Text fields become
 * a text or undefined, and lists of records lose their null entries. A list field that holds no list stays as it is:
 * its call has to fail, or the list would pass for an empty one.
 */
export const makeReadable = <Parsed>(parsed: Parsed): Parsed => {
  if (Array.isArray(parsed)) mendList(parsed);
  else if (isRecord(parsed)) mendRecord(parsed);
  return parsed;
};

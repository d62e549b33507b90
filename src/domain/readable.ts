// The cloud's field names, and the app's own with a small initial. `fwReleaseNote` is none: it holds a text a language.
const TEXT_FIELD =
  /^(?:[A-Za-z]*(?:Name|Description|Title|Email|Phone|Username)|name|description|title|email|phone|username|Label|[Nn]ote|[Cc]losingNote|[Dd]escr|[Tt]ext|[Aa]ddress|[Ll]anguage|[Tt]imezone|[Uu]rl|[Mm]d5)$/;
const MOMENT_FIELD = /^[A-Za-z]+(?:At|Date)$/;

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

const mendList = (list: unknown[]) => {
  // Among numbers or texts an empty place has its meaning.
  const hasGaps = list.includes(null) && list.every((entry) => entry === null || isRecord(entry));
  if (hasGaps) list.splice(0, list.length, ...list.filter(isRecord));
  for (const entry of list) makeReadable(entry);
};

type Kind = 'text' | 'moment' | 'other';

// A poll brings the same few names thousands of times.
const kinds = new Map<string, Kind>();

const kindOf = (name: string) => {
  let kind = kinds.get(name);
  if (!kind) {
    kind = TEXT_FIELD.test(name) ? 'text' : MOMENT_FIELD.test(name) ? 'moment' : 'other';
    kinds.set(name, kind);
  }
  return kind;
};

const mendRecord = (record: Record<string, unknown>) => {
  for (const name in record) {
    const value = record[name];
    const kind = kindOf(name);
    if (kind === 'text' && typeof value !== 'string') record[name] = typeof value === 'number' ? String(value) : '';
    else if (kind === 'moment' && isRecord(value)) delete record[name];
    else makeReadable(value);
  }
};

/**
 * Mends freshly parsed JSON in place, so that one field of an unexpected kind cannot blank a screen: where a text
 * belongs there is a text, if only an empty one, and a list of records has no gaps. What should be a list and is
 * none stays, so that its call fails and nobody takes it for an empty one.
 */
export const makeReadable = <Parsed>(parsed: Parsed): Parsed => {
  if (Array.isArray(parsed)) mendList(parsed);
  else if (isRecord(parsed)) mendRecord(parsed);
  return parsed;
};

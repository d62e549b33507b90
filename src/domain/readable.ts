// The cloud's field names, and the app's own with a small initial.
const TEXT_FIELD =
  /^(?:[A-Za-z]*(?:Name|Description|Title|Email|Phone|Note|Username)|name|description|title|email|phone|note|username|[Dd]escr|[Tt]ext|[Aa]ddress|[Ll]anguage|[Tt]imezone)$/;
const MOMENT_FIELD = /^[A-Za-z]+(?:At|Date)$/;

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

const mendList = (list: unknown[]) => {
  // Among numbers or texts an empty place has its meaning.
  const hasGaps = list.includes(null) && list.every((entry) => entry === null || isRecord(entry));
  if (hasGaps) list.splice(0, list.length, ...list.filter(isRecord));
  for (const entry of list) makeReadable(entry);
};

const mendRecord = (record: Record<string, unknown>) => {
  for (const name in record) {
    const value = record[name];
    if (typeof value === 'string') continue;
    if (TEXT_FIELD.test(name)) record[name] = typeof value === 'number' ? String(value) : '';
    else if (isRecord(value) && MOMENT_FIELD.test(name)) delete record[name];
    else makeReadable(value);
  }
};

/**
 * Mends freshly parsed JSON in place, so that one field of an unexpected kind cannot blank a screen: where a text
 * belongs there is a text, if only an empty one, and a list of records holds nothing but records.
 */
export const makeReadable = <Parsed>(parsed: Parsed): Parsed => {
  if (Array.isArray(parsed)) mendList(parsed);
  else if (isRecord(parsed)) mendRecord(parsed);
  return parsed;
};

/*
 * Defines, for each list path, how a record must look, which fields may not repeat, and what a
 * successful addition answers. The schemas are strict, so a record with an unknown field fails
 * instead of being stored with it. Nothing is stored here: the table only describes the lists,
 * which the panel itself holds.
 */
import { z } from 'zod';
import type { Entry, ListName } from './panels';

// The records that the app may write into the lists of an entry panel

export const objId = z.string().regex(/^[\da-f]{24}$/i);
/**
 * Minutes are the smallest unit and there is no time zone, as in 2025-01-01T07:30. The pattern
 * checks the shape, not the calendar.
 */
const moment = z.string().regex(/^\d{4}-\d\d-\d\dT\d\d:\d\d$/);
/**
 * Spread into contacts, keypads, tags and the contact references of a unit. A RuleId of 0 comes
 * out of the schema as undefined, while 3 stays 3, so later code can test for a rule by its
 * presence.
 */
const validity = {
  /** Rule 0 means that there is no rule. */
  RuleId: z
    .int()
    .min(0)
    .transform((id) => id || undefined)
    .optional(),
  DtFrom: moment.optional(),
  DtTo: moment.optional(),
};
/**
 * Exactly two action numbers, such as [1, 255]. Whether the panel has these actions is not checked
 * here.
 */
const actions = z.tuple([z.int(), z.int()]);
/**
 * Flags and Weekdays are bit sets of seven bits, hence the limit of 127. Rules embed the same
 * shape with an added Id.
 */
const timeslice = z.strictObject({
  Name: z.string().min(1),
  Type: z.literal([1, 2]),
  Flags: z.int().min(0).max(127),
  Weekdays: z.int().min(0).max(127),
  DtFrom: moment,
  DtTo: moment,
});

export type List = {
  /**
   * The key in the panel's lists, which can differ from the path: acrules leads to Rules.
   */
  name: ListName;
  /** The fields that the app may send */
  record: z.ZodType;
  /** Fields whose values must be unique, with the cloud's error message for each */
  unique: Record<string, string>;
  /** The data in the answer to a new record */
  added?: (entry: Entry) => unknown;
};

/**
 * Records carry one of two kinds of identifier: the seeded time slices and rules have a numeric
 * Id, the other seeded records an ObjId.
 */
export const idOf = ({ ObjId, Id }: Entry) => ObjId ?? Id;
const withId = (entry: Entry) => ({ Id: idOf(entry) });
/**
 * The answer is the same for every record, so the entry that List.added passes is ignored.
 */
export const executed = () => ({ Executed: true });

/** The lists by their paths */
export const LISTS: Record<string, List> = {
  dtmftones: {
    name: 'DtmfTones',
    record: z.strictObject({ Action: z.int().min(0), Code: z.string().regex(/^\d+#$/), Description: z.string() }),
    unique: { Code: 'VYKA_DTMF_CODE_SAME', Action: 'VYKA_DTMF_ACTION_SAME' },
  },
  units: {
    name: 'Units',
    record: z.strictObject({
      Name: z.string().min(1),
      Description: z.string(),
      KeyboardCode: z.string().regex(/^\d{0,8}$/),
      Contacts: z.array(z.strictObject({ ContactId: objId, ...validity })).max(5),
    }),
    unique: { Name: 'VYKA_UNIT_NAME_SAME', KeyboardCode: 'VYKA_UNIT_KEYBOARD_SAME' },
    added: withId,
  },
  contacts: {
    name: 'Contacts',
    record: z.strictObject({
      Name: z.string().min(1),
      Description: z.string(),
      Phone: z.string().regex(/^\+\d{6,}$/),
      Actions: actions,
      ...validity,
    }),
    unique: { Name: 'VYKA_CONTACT_NAME_SAME', Phone: 'VYKA_CONTACT_PHONE_SAME' },
    added: executed,
  },
  keypads: {
    name: 'Keypads',
    record: z.strictObject({
      Description: z.string().min(1),
      Code: z.string().regex(/^\d{4,8}$/),
      Actions: actions,
      ...validity,
    }),
    unique: { Code: 'VYKA_KEYPAD_CODE_SAME' },
  },
  tags: {
    name: 'Tags',
    record: z.strictObject({
      Description: z.string().min(1),
      Code: z.string().regex(/^[\da-f]{8,24}$/i),
      Actions: actions,
      ...validity,
    }),
    unique: { Code: 'VYKA_TAG_CODE_SAME' },
    added: withId,
  },
  timeslices: {
    name: 'Timeslices',
    record: timeslice,
    unique: { Name: 'VYKA_TIMESLICES_NAME_SAME' },
    added: withId,
  },
  acrules: {
    name: 'Rules',
    record: z.strictObject({
      Name: z.string().min(1),
      Flags: z.int(),
      Timeslices: z.array(timeslice.extend({ Id: z.int() })).min(1),
    }),
    unique: { Name: 'VYKA_RULES_NAME_SAME' },
    added: executed,
  },
};

import { isStoreSaved } from './disk.node';
import type { Facts, Item } from './facts.node';

/** A fact's key, and its new value: none for what is removed */
export type Change = [key: string, value?: string];

/** The store gathers changes for half a second before it writes them. */
const SAVED_AFTER_MS = 1000;

/** Why the phone does not know a version of an installation in the cloud: none where that was deleted */
type ConflictCause = { cause: 'another phone' | 'a full phone'; version?: string };

const parentOf = (key: string) => key.slice(0, Math.max(0, key.lastIndexOf('/')));

/** What the cloud has to hold in the end, and what excuses a conflict or a second copy. */
export const createLedger = () => {
  /** For each fact the last value that was saved, and those tried since: an ended app or a lost answer leaves it open. */
  const values = new Map<string, { value?: string }[]>();
  const removed = new Set<string>();
  const tags = new Set<string>();
  const allowedCopies = new Map<string, number>();
  const conflictCauses = new Map<string, ConflictCause>();
  /** What to call for each change once it is saved, by the timer that waits for that */
  const unsaved = new Map<ReturnType<typeof setInterval>, () => void>();

  const mayBe = (key: string, value?: string) =>
    (values.get(key) ?? [{}]).some(
      // The link to a contact goes with the contact.
      (one) => one.value === value || (!value && key.endsWith('/contact') && removed.has(String(one.value))),
    );
  const keysWithin = (key: string) => [...values.keys()].filter((other) => other.startsWith(`${key}/`));

  /** Gives back what to call once the change is known to be saved. */
  const note = (changes: Change[]) => {
    const entries = changes.map(([key, value]) => {
      const entry = { value };
      values.set(key, [...(values.get(key) ?? [{}]), entry]);
      if (value === undefined) removed.add(key);
      if (!parentOf(key)) tags.add(key);
      return { key, entry };
    });
    return () => {
      for (const { key, entry } of entries) values.get(key)?.splice(0, values.get(key)?.indexOf(entry));
    };
  };

  /** The facts that are not as they should be, in words */
  const faultsOf = (tag: string, facts: Facts) =>
    [...new Set([tag, ...keysWithin(tag), ...facts.keys()])]
      .filter((key) => (key === tag || facts.has(parentOf(key))) && !mayBe(key, facts.get(key)))
      .map((key) => `${key} is ${facts.get(key)}, not ${values.get(key)?.map(({ value }) => String(value))}`);

  return {
    note,
    keysWithin,
    conflictCauses,
    owns: (tag: string) => tags.has(tag),
    wasRemoved: (key: string) => removed.has(key) || removed.has(parentOf(key)),
    /** An app that is ended before that calls the timer off. */
    savedSoon: (settle: () => void) => {
      const timer = setInterval(() => {
        if (!isStoreSaved()) return;
        clearInterval(timer);
        unsaved.delete(timer);
        settle();
      }, SAVED_AFTER_MS);
      unsaved.set(timer, settle);
    },
    /** The app is about to save all that it holds, or never will. Gives back what to call once it has. */
    endWaiting: () => {
      const settles = [...unsaved.values()];
      for (const timer of unsaved.keys()) clearInterval(timer);
      unsaved.clear();
      return () => {
        for (const settle of settles) settle();
      };
    },
    allowCopy: (tag: string) => allowedCopies.set(tag, (allowedCopies.get(tag) ?? 0) + 1),

    /** From now on that is what it has to be. Gives back how many saved facts are given up for it. */
    adopt: (tag: string, facts: Facts) => {
      const givenUp = [tag, ...keysWithin(tag)].filter((key) => !mayBe(key, facts.get(key)));
      tags.add(tag);
      for (const key of [tag, ...keysWithin(tag), ...facts.keys()]) values.set(key, [{ value: facts.get(key) }]);
      return givenUp.length;
    },

    compare: (inCloud: Item[]) => {
      const [lost, doubled]: string[][] = [[], []];
      let secondCopies = 0;
      for (const tag of tags) {
        const copies = inCloud.filter((item) => item.tag === tag).sort((one, other) => one.id - other.id);
        const allowed = allowedCopies.get(tag) ?? 0;
        if (copies.length > allowed + 1) doubled.push(`${tag} is there ${copies.length} times`);
        const areAllLeftOver = copies.length <= allowed && mayBe(tag, undefined);
        secondCopies += areAllLeftOver ? copies.length : Math.min(Math.max(copies.length - 1, 0), allowed);
        if (!areAllLeftOver) lost.push(...faultsOf(tag, copies.at(-1)?.facts ?? new Map()));
      }
      return { lost, doubled, secondCopies };
    },
  };
};

export type Ledger = ReturnType<typeof createLedger>;

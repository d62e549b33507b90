import { isStoreSaved } from './disk.node';
import type { Facts, Item } from './facts.node';

/** The key of a fact and its new value, which is undefined if the fact was removed */
export type Change = [key: string, value?: string];

/** The store collects changes for half a second before it saves them. */
const SAVED_AFTER_MS = 1000;

/** Why the cloud has a `version` unknown to the phone. Without a version, the installation was deleted there. */
type ConflictCause = { cause: 'another phone' | 'a full phone'; version?: string };

const parentOf = (key: string) => key.slice(0, Math.max(0, key.lastIndexOf('/')));

/** What the cloud must contain in the end, and which conflicts and second copies are excused */
export const createLedger = () => {
  /** For each fact the last saved value and those tried since: after a killed app or lost answer, any may be right. */
  const values = new Map<string, { value?: string }[]>();
  const removed = new Set<string>();
  const tags = new Set<string>();
  const allowedCopies = new Map<string, number>();
  const conflictCauses = new Map<string, ConflictCause>();
  /** The functions to call once a change is saved, by the timer that waits for the save */
  const unsaved = new Map<ReturnType<typeof setInterval>, () => void>();

  const mayBe = (key: string, value?: string) =>
    (values.get(key) ?? [{}]).some(
      // Deleting a contact removes the links to it.
      (one) => one.value === value || (!value && key.endsWith('/contact') && removed.has(String(one.value))),
    );
  const keysWithin = (key: string) => [...values.keys()].filter((other) => other.startsWith(`${key}/`));

  /** Returns a function to call once the changes are known to be saved. */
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

  /** Messages about the facts that differ from the expected ones */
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
    /** Calls `settle` once the store is saved. If the app is killed before, the timer is cleared. */
    savedSoon: (settle: () => void) => {
      const timer = setInterval(() => {
        if (!isStoreSaved()) return;
        clearInterval(timer);
        unsaved.delete(timer);
        settle();
      }, SAVED_AFTER_MS);
      unsaved.set(timer, settle);
    },
    /** The app is about to save everything, or was killed. Returns a function to call once everything is saved. */
    endWaiting: () => {
      const settles = [...unsaved.values()];
      for (const timer of unsaved.keys()) clearInterval(timer);
      unsaved.clear();
      return () => {
        for (const settle of settles) settle();
      };
    },
    allowCopy: (tag: string) => allowedCopies.set(tag, (allowedCopies.get(tag) ?? 0) + 1),

    /** Makes `facts` the expected ones. Returns how many saved facts are lost by this. */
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

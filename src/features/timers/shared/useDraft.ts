import { useState } from 'react';

/** The values in an editor. They are taken from the stored entry, and again whenever the stored entry changes. */
export const useDraft = <Stored, Draft>(stored: Stored | undefined, draftOf: (stored?: Stored) => Draft) => {
  const [source, setSource] = useState(stored);
  const [draft, setDraft] = useState(() => draftOf(stored));
  if (stored !== source) {
    setSource(stored);
    if (stored) setDraft(draftOf(stored));
  }

  return [draft, (change: Partial<Draft>) => setDraft((held) => ({ ...held, ...change }))] as const;
};

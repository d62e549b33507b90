import { useState } from 'react';
import { isEqual } from '../../../domain/installations/installations.equality';

/** The working copy of a form. It is taken once, and does not follow the store. */
export const useDraft = <Draft extends object>(initial: Draft) => {
  const [opened] = useState(initial);
  const [draft, setDraft] = useState(initial);

  return {
    draft,
    edit: (change: Partial<Draft>) => setDraft((held) => ({ ...held, ...change })),
    hasChanged: !isEqual(draft, opened),
  };
};

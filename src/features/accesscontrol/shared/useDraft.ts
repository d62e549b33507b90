import { useState } from 'react';
import { isEqual } from '../../../domain/installations/installations.equality';

/** The edited values of a form. `initial` is read once: the draft does not follow the store. */
export const useDraft = <Draft extends object>(initial: Draft) => {
  const [opened] = useState(initial);
  const [draft, setDraft] = useState(initial);

  return {
    draft,
    edit: (change: Partial<Draft>) => setDraft((held) => ({ ...held, ...change })),
    hasChanged: !isEqual(draft, opened),
  };
};

import { useCallback, useState } from 'react';

type Asked<Subject> = {
  about?: Subject;
  visible: boolean;
  /** A new one for each opening: what was typed in an earlier one is gone, and no answer to it closes this one. */
  key: number;
};

/** What a dialog or sheet is about, and whether it shows. It keeps its subject while it slides away. */
export function useAsked<Subject = undefined>() {
  const [asked, setAsked] = useState<Asked<Subject>>({ visible: false, key: 0 });
  const ask = useCallback(
    (about: Subject) => setAsked(({ key }) => ({ about, visible: true, key: key + 1 })),
    [],
  );
  const close = useCallback(() => setAsked(latest => ({ ...latest, visible: false })), []);
  return { ...asked, ask, close };
}

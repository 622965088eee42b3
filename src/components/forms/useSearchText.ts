import { useEffect, useState } from 'react';

/** What the user types in a search field, and what lists are asked for: the text after a pause in typing. */
export function useSearchText(pauseMs = 400) {
  const [text, setText] = useState('');
  const [search, setSearch] = useState('');
  useEffect(() => {
    const timer = setTimeout(() => setSearch(text), pauseMs);
    return () => clearTimeout(timer);
  }, [text, pauseMs]);

  /** Also for the moment before something is added, which an earlier search could hide. */
  const clear = () => {
    setText('');
    setSearch('');
  };
  return { text, setText, search, clear };
}

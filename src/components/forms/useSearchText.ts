import { useEffect, useState } from 'react';

/** `text` is what stands in the search field. `search` follows it after a pause in typing, and is what lists ask for. */
export function useSearchText(pauseMs = 400) {
  const [text, setText] = useState('');
  const [search, setSearch] = useState('');
  useEffect(() => {
    const timer = setTimeout(() => setSearch(text), pauseMs);
    return () => clearTimeout(timer);
  }, [text, pauseMs]);

  /** Call it before something is added too: the search could hide the new row. */
  const clear = () => {
    setText('');
    setSearch('');
  };
  return { text, setText, search, clear };
}

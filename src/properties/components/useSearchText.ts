import { useEffect, useState } from 'react';

const REST_MS = 400;

/** What the user types in a search field, and what lists are asked for: the text once it has rested. */
export function useSearchText() {
  const [text, setText] = useState('');
  const [search, setSearch] = useState('');
  useEffect(() => {
    const timer = setTimeout(() => setSearch(text), REST_MS);
    return () => clearTimeout(timer);
  }, [text]);

  const clear = () => {
    setText('');
    setSearch('');
  };
  return { text, setText, search, clear };
}

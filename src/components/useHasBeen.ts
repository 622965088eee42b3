import { useState } from 'react';

/** For what is drawn only once it has been opened, and then stays, so that it can be seen closing. */
export function useHasBeen(isOpen: boolean) {
  const [hasBeen, setHasBeen] = useState(isOpen);
  if (isOpen && !hasBeen) setHasBeen(true);
  return hasBeen;
}

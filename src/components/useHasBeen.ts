import { useState } from 'react';

/** Whether this has been so since the first drawing: a window was opened and is to be seen closing, a form was sent. */
export function useHasBeen(isSo: boolean) {
  const [hasBeen, setHasBeen] = useState(isSo);
  if (isSo && !hasBeen) setHasBeen(true);
  return hasBeen;
}

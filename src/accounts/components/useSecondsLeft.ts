import { useEffect, useState } from 'react';

const secondsBeforeResend = 59;

/** Counts down to the moment from which a new code may be asked for. */
export function useSecondsLeft() {
  const [since, setSince] = useState(Date.now);
  const [now, setNow] = useState(since);
  // Timers stand still while the user looks for the message in another application; the clock doesn't.
  const left = Math.max(0, secondsBeforeResend - Math.round((now - since) / 1000));

  const isOver = left === 0;
  useEffect(() => {
    if (isOver) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [isOver]);

  const restart = () => {
    setSince(Date.now());
    setNow(Date.now());
  };

  return { left, restart };
}

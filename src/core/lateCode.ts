import { type ComponentType, createContext, createElement, use, useEffect, useReducer } from 'react';
import { recordError } from '@/device/crashReports';

type Missing = { onRetry: () => void };

/** Where nobody sees that something is missing, nobody would ask for another try. */
function TryAlone({ onRetry }: Missing) {
  useEffect(() => {
    const timer = setTimeout(onRetry, 10_000);
    return () => clearTimeout(timer);
  });
  return null;
}

/** What stands where code could not be loaded, as in a browser without a connection. */
export const MissingCode = createContext<ComponentType<Missing>>(TryAlone);

type Load<Props> = (take: (code: ComponentType<Props>) => void, fail: (error: unknown) => void) => void;
type Part<Props> = { load: Load<Props>; code?: ComponentType<Props>; loading?: Promise<void> };

function Late<Props extends object>({ part, props }: { part: Part<Props>; props: Props }) {
  const Instead = use(MissingCode);
  const [, draw] = useReducer((count: number) => count + 1, 0);

  if (!part.code) {
    part.loading ??= new Promise(resolve => {
      const take = (code: ComponentType<Props>) => {
        part.code = code;
        resolve();
      };
      part.load(take, error => {
        recordError(error);
        resolve();
      });
    });
    // What lies in the same bundle is there by now.
    if (!part.code) use(part.loading);
  }
  if (part.code) return createElement(part.code, props);

  const onRetry = () => {
    part.loading = undefined;
    draw();
  };
  return createElement(Instead, { onRetry });
}

/** A component whose code comes when it is first drawn. React's own `lazy` never tries again after a failure. */
export function late<Props extends object>(load: Load<Props>) {
  const part: Part<Props> = { load };
  return (props: Props) => createElement(Late<Props>, { part, props });
}

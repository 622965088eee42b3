import type { ComponentType } from 'react';
import { late } from '@/core/lateCode';

type Rooms = typeof import('./rooms');

let loading: Promise<Rooms> | undefined;
let loaded: Rooms | undefined;

/** Everything behind the first screen, which a signed-out start doesn't wait for. After a failure it is asked for anew. */
export function loadRooms() {
  loading ??= import(/* own file */ './rooms').then(
    rooms => {
      loaded = rooms;
      return rooms;
    },
    error => {
      loading = undefined;
      throw error;
    },
  );
  return loading;
}

/** A component that comes with the rooms. Once they are loaded, it is drawn without a wait. */
export const fromRooms = <Props extends object>(pick: (rooms: Rooms) => ComponentType<Props>) =>
  late<Props>((take, fail) => {
    if (loaded) take(pick(loaded));
    else loadRooms().then(rooms => take(pick(rooms)), fail);
  });

import { type ComponentType, createElement, use } from 'react';

type Rooms = typeof import('./rooms');

let loading: Promise<Rooms> | undefined;
let loaded: Rooms | undefined;

/** Everything behind the first screen, which a signed-out start doesn't wait for. */
export function loadRooms() {
  loading ??= import('./rooms').then(rooms => {
    loaded = rooms;
    return rooms;
  });
  return loading;
}

type Picker<Props> = (rooms: Rooms) => ComponentType<Props>;

function FromRooms<Props extends object>({ pick, props }: { pick: Picker<Props>; props: Props }) {
  return createElement(pick(loaded ?? use(loadRooms())), props);
}

/** A component that comes with the rooms. Once they are loaded, it is drawn without a wait. */
export const fromRooms =
  <Props extends object>(pick: Picker<Props>) =>
  (props: Props) =>
    createElement(FromRooms<Props>, { pick, props });

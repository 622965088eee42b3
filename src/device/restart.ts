import { reloadAppAsync } from 'expo';

export function restart() {
  void reloadAppAsync();
}

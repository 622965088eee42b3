export function restart() {
  window.location.reload();
}

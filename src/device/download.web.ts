/** Fetches a file into the browser's downloads. */
export async function download(address: string, name: string) {
  const answer = await fetch(address);
  if (!answer.ok) throw new Error(`The file answered ${answer.status}.`);
  const link = document.createElement('a');
  link.href = URL.createObjectURL(await answer.blob());
  link.download = name;
  link.click();
  URL.revokeObjectURL(link.href);
}

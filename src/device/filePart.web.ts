import type { LocalFile } from './filePart';

export async function filePart({ uri, name, type }: LocalFile) {
  const content = await (await fetch(uri)).blob();
  return new File([content], name, { type });
}

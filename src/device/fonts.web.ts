import { Asset } from 'expo-asset';

/** The browser's own way, which measures no text on the page. */
export const loadFonts = (files: Record<string, number>) =>
  Promise.all(
    Object.entries(files).map(async ([name, file]) => {
      const font = new FontFace(name, `url(${Asset.fromModule(file).uri})`);
      document.fonts.add(await font.load());
    }),
  );

// Puts right in the phones' libraries what no published version does. npm runs this after every install.
import { readFileSync, writeFileSync } from 'node:fs';
import { fail } from './setup.mjs';

/** What is added stands right before the place. */
const mendings = [
  {
    file: 'react-native-image-crop-picker/ios/src/ImageCropPicker.mm',
    place: /(?<=\(filePath == nil\) \{\s+)\[indicatorView stopAnimating\]/,
    added: '/* Or the next photo waits for ever, and the application with it. */ [lock unlock]; ',
  },
  {
    file: 'react-native-pdf/android/src/main/java/org/wonday/pdf/PdfView.java',
    place: /@Override\s+protected void onAttachedToWindow/,
    added: `// A document that is closed while a page is drawn would end the application.
    @Override
    public void recycle() {
        try {
            java.lang.reflect.Field field =
                com.github.barteksc.pdfviewer.PDFView.class.getDeclaredField("renderingHandler");
            field.setAccessible(true);
            android.os.Handler drawing = (android.os.Handler) field.get(this);
            if (drawing != null) {
                drawing.removeCallbacksAndMessages(null);
                java.util.concurrent.CountDownLatch free = new java.util.concurrent.CountDownLatch(1);
                if (drawing.post(free::countDown)) free.await(2, java.util.concurrent.TimeUnit.SECONDS);
            }
        } catch (Exception error) {
            android.util.Log.w("PdfView", error);
        }
        super.recycle();
    }

    `,
  },
  {
    file: 'expo-quick-actions/ios/AppDelegate.swift',
    place: /NotificationCenter\.default\.post\(/,
    added: 'initialAction = shortcutItem /* For whoever begins to listen later. */; ',
  },
  {
    file: 'expo-quick-actions/ios/ExpoQuickActionsModule.swift',
    place: /guard let item = notifications\.object/,
    added: 'initialAction = nil /* It is told now, and not again after a restart. */; ',
  },
];

// The paths are relative to the root of the repository, where importing setup.mjs has already
// moved the process.
for (const { file, place, added } of mendings) {
  const path = `node_modules/${file}`;
  const text = readFileSync(path, 'utf8');
  // The added text is its own mark: a second run finds it and leaves the file alone. If you reword
  // an `added`, a file mended earlier is no longer recognised, and then either gets both texts or
  // fails the test of `place`; install the packages anew first.
  if (text.includes(added)) continue;
  // The patterns have no `g` flag, so test() keeps no position between calls and replace() changes
  // only the first match.
  if (!place.test(text)) {
    fail(`${path} has changed: see whether it still needs what scripts/mendLibraries.mjs adds there.`);
  }
  // A function, since `$` sequences in a replacement string would be expanded. What was found is
  // put back behind the addition: `guard let item = …` becomes `initialAction = nil …; guard let
  // item = …`.
  writeFileSync(
    path,
    text.replace(place, found => added + found),
  );
}

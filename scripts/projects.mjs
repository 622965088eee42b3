// Reads the projects that `expo prebuild` makes, for what no renderer sees: how they build and start.
import assert from 'node:assert/strict';
import { execFile } from 'node:child_process';
import {
  copyFileSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { test } from 'node:test';
import { promisify } from 'node:util';
import './setup.mjs';

/**
 * The two ends of the configuration. `isOn` is what every switch in check() must come to, `files`
 * are written into the temporary project, and `settings` go over the inherited environment, so an
 * UPDATES_URL from the shell reaches neither build.
 */
const builds = [
  { name: 'with nothing set', isOn: false, files: {}, settings: { UPDATES_URL: '' } },
  {
    name: 'with push, code updates and a reader of crash reports',
    isOn: true,
    files: {
      'google-services.json': '{}',
      'GoogleService-Info.plist': '<plist version="1.0"><dict/></plist>',
      'updates/certificate.pem': 'the certificate',
      '.env.sentry-build-plugin': '',
    },
    settings: { UPDATES_URL: 'https://updates.kivo.example' },
  },
];

/** What the App Store finds in linked code, called or not, and wants a text for. */
const purposes = {
  NSCalendarsFullAccessUsageDescription: /requestFullAccessToEvents/,
  NSCameraUsageDescription: /AVCaptureDevice/,
  NSFaceIDUsageDescription: /LAContext/,
  NSLocationAlwaysAndWhenInUseUsageDescription: /requestAlwaysAuthorization/,
  NSLocationWhenInUseUsageDescription: /CLLocationManager/,
  NSMicrophoneUsageDescription: /\(for: \.audio\)|AVMediaTypeAudio|requestRecordPermission/,
  NSMotionUsageDescription: /CMMotionActivityManager|CMPedometer/,
  NSPhotoLibraryUsageDescription: /PHPhotoLibrary/,
  NSRemindersFullAccessUsageDescription: /requestFullAccessToReminders/,
};

/**
 * Read once for both builds: the .swift, .m and .mm files anywhere under node_modules, as whole
 * texts.
 */
const nativeCode = readdirSync('node_modules', { recursive: true })
  .filter(name => /\.(swift|mm?)$/.test(name))
  .map(name => readFileSync(join('node_modules', name), 'utf8'));
/**
 * A key is wanted only if some source matches its pattern: with no mention of LAContext in any
 * file, NSFaceIDUsageDescription isn't asked for. The last two are wanted whatever the code holds.
 */
const wanted = [
  ...Object.keys(purposes).filter(key => nativeCode.some(text => purposes[key].test(text))),
  // The system's own windows ask for these: a picture of a page that is saved, the guests of an event.
  'NSPhotoLibraryAddUsageDescription',
  'NSContactsUsageDescription',
];

/**
 * Makes the native projects in `folder`. Only the configuration and package.json are copied, so a
 * google-services.json in the repository can't switch push on in the build that is to go without.
 */
async function prebuild(folder, { files, settings }) {
  for (const name of ['app.config.js', 'package.json']) copyFileSync(name, join(folder, name));
  // The targets must be absolute, as a relative one would be read from the link's own folder.
  // 'junction' matters on Windows alone, where it links folders without special rights.
  for (const name of ['assets', 'node_modules']) symlinkSync(resolve(name), join(folder, name), 'junction');
  // writeFileSync makes no folders, and one build puts its certificate here.
  mkdirSync(join(folder, 'updates'));
  for (const [name, text] of Object.entries(files)) writeFileSync(join(folder, name), text);
  const template = resolve('node_modules/expo/template.tgz');
  // Rejects when the command fails, which fails the test. Being asynchronous, it lets the other
  // build go on meanwhile.
  await promisify(execFile)('npx', ['expo', 'prebuild', '--no-install', '--template', template], {
    cwd: folder,
    env: { ...process.env, ...settings, CI: '1' },
  });
}

async function check(context, { isOn, ...build }) {
  const folder = mkdtempSync(join(tmpdir(), 'kivo-'));
  // Registered before the prebuild, so the folder goes even when that fails. Removal takes away
  // the links and not what they point to.
  context.after(() => rmSync(folder, { recursive: true }));
  await prebuild(folder, build);
  const read = name => readFileSync(join(folder, name), 'utf8');
  const manifest = read('android/app/src/main/AndroidManifest.xml');
  const strings = read('android/app/src/main/res/values/strings.xml');
  const updates = read('ios/Kivo/Supporting/Expo.plist');

  // The application sets its direction itself; a library that sets it at every start undoes that.
  assert.doesNotMatch(read('ios/Kivo/Info.plist') + strings, /\w+(supports|forces)RTL/i);
  assert.match(manifest, /android:supportsRtl="true"/);
  assert.match(strings, /user_interface_style"[^>]*>light</);

  for (const file of [
    'Info.plist',
    'Supporting/en.lproj/InfoPlist.strings',
    'Supporting/ar.lproj/InfoPlist.strings',
  ]) {
    // Compares the missing keys with an empty list, so that the error carries their names and not
    // just a false; `file` says where they are missing.
    assert.deepEqual(
      wanted.filter(key => !read(`ios/Kivo/${file}`).includes(key)),
      [],
      file,
    );
  }
  // With this mark the manifest merger drops the permission even where a library's manifest
  // declares it.
  assert.match(manifest, /SYSTEM_ALERT_WINDOW" tools:node="remove"/);
  assert.match(
    read('android/app/src/main/res/values/styles.xml'),
    /<item name="android:useBoundsForWidth" tools:targetApi="35">false</,
  );

  // Without scenes, what the newest Xcode builds ends at its start.
  assert.match(read('ios/Kivo/Info.plist'), /<key>UIApplicationSceneManifest</);
  assert.match(read('ios/Kivo/AppDelegate.swift'), /ExpoReactNativeFactoryProvider/);

  // The push service's pods are linked into every build, and install only in this way.
  assert.match(read('ios/Podfile'), /^\$RNFirebaseDisableSPM = true$[\s\S]*^target /m);
  assert.equal(JSON.parse(read('ios/Podfile.properties.json'))['ios.useFrameworks'], 'static');

  // Each is read from the generated files and must equal `isOn`: all false in the first build, all
  // true in the second. A service that is only half switched on thus fails under its own name.
  const switches = {
    'push on iOS': read('ios/Kivo/AppDelegate.swift').includes('FirebaseApp.configure()'),
    'push claimed on iOS': read('ios/Kivo/Kivo.entitlements').includes('aps-environment'),
    'push on Android': read('android/app/build.gradle').includes('google-services'),
    'source maps sent from iOS': read('ios/Kivo.xcodeproj/project.pbxproj').includes('sentry-xcode.sh'),
    'source maps sent from Android': read('android/app/build.gradle').includes('sentry.gradle'),
    'updates on iOS': /EXUpdatesEnabled<\/key>\s*<true/.test(updates),
    'updates on Android': manifest.includes('updates.ENABLED" android:value="true"'),
    'signed updates on iOS': updates.includes('the certificate'),
    'signed updates on Android': manifest.includes('the certificate'),
  };
  for (const [name, value] of Object.entries(switches)) assert.equal(value, isOn, name);
}

// Each build has its own folder, so they can run at once; without `concurrency` the subtests would
// take turns. The returned promise keeps the outer test open until both have ended.
test("the phones' projects", { concurrency: true }, context =>
  Promise.all(builds.map(build => context.test(build.name, context => check(context, build)))),
);

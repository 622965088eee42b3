// @ts-check
const { existsSync } = require('node:fs');
const {
  AndroidConfig,
  withAndroidStyles,
  withEntitlementsPlist,
  withPodfile,
} = require('expo/config-plugins');

// The push service's own files are not in the repository; without them the phone builds run without push.
const googleServicesFile = './google-services.json';
const googleServicesPlist = './GoogleService-Info.plist';
const hasPush = existsSync(googleServicesFile) && existsSync(googleServicesPlist);

/**
 * The push service's pods are linked with or without its files, and install only as static frameworks from
 * CocoaPods. Its own plugin, which could say so, can't run without the files.
 * @type {import('expo/config-plugins').ConfigPlugin}
 */
const withPushPods = config =>
  withPodfile(config, project => {
    const line = '$RNFirebaseDisableSPM = true\n';
    project.modResults.contents = line + project.modResults.contents.replace(line, '');
    return project;
  });

/**
 * The plugin for local notifications claims push for every build.
 * @type {import('expo/config-plugins').ConfigPlugin}
 */
const withoutPushClaim = config =>
  withEntitlementsPlist(config, project => {
    delete project.modResults['aps-environment'];
    return project;
  });

/**
 * Android 15 breaks lines by the ink of the letters, but the toolkit measures without what hangs out of them: in a box
 * as wide as its text, Arabic would lose its last word.
 * @type {import('expo/config-plugins').ConfigPlugin}
 */
const withWholeTexts = config =>
  withAndroidStyles(config, project => {
    project.modResults = AndroidConfig.Styles.assignStylesValue(project.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'android:useBoundsForWidth',
      value: 'false',
      targetApi: '35',
    });
    return project;
  });

// A build takes new code only from this address, and only what the key of the certificate has signed.
const updatesUrl = process.env.UPDATES_URL;

// Says where crash reports are read. Without it a build could not send its source maps, and would fail.
const hasReportReader = existsSync('./.env.sentry-build-plugin');

const primaryColor = '#AF7C58';

/** The platform's web address, whose links to the request form open the application. */
const webHost = 'app.kivo.example';

/** Both stores refuse an upload whose number is not higher than the last one's. */
const buildNumber = 1;

/**
 * Why the application asks, as iPhones show it. The App Store wants a text for all that the libraries could ask for:
 * nothing here asks for the microphone, reminders or motion.
 */
const permissionTexts = {
  en: {
    NSCameraUsageDescription:
      'The camera takes the photos that you add to requests and records, and scans visitors’ passes.',
    NSPhotoLibraryUsageDescription: 'Photos that you choose are added to requests and records.',
    NSPhotoLibraryAddUsageDescription: 'Pictures that you keep are saved to your photos.',
    NSLocationWhenInUseUsageDescription: 'Your location is used to show where you are on the map.',
    NSFaceIDUsageDescription: 'Face ID signs you in without a code.',
    NSCalendarsUsageDescription: 'Events that you choose are added to your calendar.',
    NSCalendarsFullAccessUsageDescription: 'Events that you choose are added to your calendar.',
    NSContactsUsageDescription:
      'Your contacts are offered as places and guests of events that you add to your calendar.',
    NSMicrophoneUsageDescription: 'The application records no sound.',
    NSRemindersUsageDescription: 'The application does not use your reminders.',
    NSRemindersFullAccessUsageDescription: 'The application does not use your reminders.',
    NSMotionUsageDescription: 'The application does not use motion data.',
  },
  ar: {
    NSCameraUsageDescription:
      'تُستخدم الكاميرا لالتقاط الصور التي تضيفها إلى الطلبات والسجلات، ولمسح تصاريح الزوار.',
    NSPhotoLibraryUsageDescription: 'تُضاف الصور التي تختارها إلى الطلبات والسجلات.',
    NSPhotoLibraryAddUsageDescription: 'تُحفظ الصور التي تحتفظ بها في مكتبة صورك.',
    NSLocationWhenInUseUsageDescription: 'يُستخدم موقعك لعرض مكانك على الخريطة.',
    NSFaceIDUsageDescription: 'يتيح لك Face ID تسجيل الدخول دون رمز.',
    NSCalendarsUsageDescription: 'تُضاف الفعاليات التي تختارها إلى تقويمك.',
    NSCalendarsFullAccessUsageDescription: 'تُضاف الفعاليات التي تختارها إلى تقويمك.',
    NSContactsUsageDescription: 'تُعرض جهات اتصالك لاختيار أماكن الفعاليات التي تضيفها إلى تقويمك وضيوفها.',
    NSMicrophoneUsageDescription: 'لا يسجّل التطبيق أي صوت.',
    NSRemindersUsageDescription: 'لا يستخدم التطبيق تذكيراتك.',
    NSRemindersFullAccessUsageDescription: 'لا يستخدم التطبيق تذكيراتك.',
    NSMotionUsageDescription: 'لا يستخدم التطبيق بيانات الحركة.',
  },
};

const googleMapsKey = process.env.EXPO_PUBLIC_GOOGLE_API_KEY;

/** @type {import('expo/config').ExpoConfig} */
const config = {
  name: 'Kivo',
  slug: 'kivo',
  scheme: 'kivo',
  version: '1.0.0',
  runtimeVersion: { policy: 'appVersion' },
  updates: updatesUrl
    ? {
        url: updatesUrl,
        codeSigningCertificate: './updates/certificate.pem',
        codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
        // The application looks for new code itself, and says how far the download is.
        checkAutomatically: 'ON_ERROR_RECOVERY',
      }
    : { enabled: false },
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/app/icon.png',
  platforms: ['android', 'ios', 'web'],
  locales: { en: { ios: permissionTexts.en }, ar: { ios: permissionTexts.ar } },
  ios: {
    bundleIdentifier: 'com.kivo.vora',
    buildNumber: String(buildNumber),
    supportsTablet: false,
    // Only what the system itself encrypts: connections and the keychain.
    config: { usesNonExemptEncryption: false },
    associatedDomains: [`applinks:${webHost}`],
    infoPlist: {
      ...permissionTexts.en,
      CFBundleAllowMixedLocalizations: true,
      LSApplicationQueriesSchemes: ['whatsapp', 'tel', 'comgooglemaps'],
    },
    ...(hasPush && { googleServicesFile: googleServicesPlist }),
  },
  android: {
    package: 'com.kivo.vora',
    versionCode: buildNumber,
    adaptiveIcon: { foregroundImage: './assets/app/adaptive-foreground.png', backgroundColor: '#A87758' },
    permissions: ['POST_NOTIFICATIONS', 'USE_BIOMETRIC'],
    blockedPermissions: [
      // The calendar's own dialog needs neither.
      'android.permission.READ_CALENDAR',
      'android.permission.WRITE_CALENDAR',
      // Drawing over other applications is for the toolkit's own tools.
      'android.permission.SYSTEM_ALERT_WINDOW',
    ],
    intentFilters: [
      {
        action: 'VIEW',
        category: ['BROWSABLE', 'DEFAULT'],
        autoVerify: true,
        data: { scheme: 'https', host: webHost, path: '/AddMainRequestsType' },
      },
    ],
    ...(hasPush && { googleServicesFile }),
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/app/favicon.png' },
  plugins: [
    ['expo-splash-screen', { image: './assets/app/splash.png', imageWidth: 200, backgroundColor: '#FFFFFF' }],
    'expo-secure-store',
    [
      'expo-notifications',
      { icon: './assets/app/notification.png', ...(hasPush && { color: primaryColor }) },
    ],
    [
      'expo-quick-actions',
      {
        androidIcons: {
          create: { foregroundImage: './assets/app/create.png', backgroundColor: primaryColor },
        },
        iosIcons: { create: './assets/app/create.png' },
      },
    ],
    'expo-calendar',
    ['expo-camera', { recordAudioAndroid: false }],
    [
      'expo-location',
      {
        locationAlwaysAndWhenInUsePermission: false,
        locationAlwaysPermission: false,
      },
    ],
    [
      'react-native-maps',
      // Without any key an Android phone ends the application when a map opens.
      { iosGoogleMapsApiKey: googleMapsKey, androidGoogleMapsApiKey: googleMapsKey ?? 'none' },
    ],
    ['expo-build-properties', { ios: { useFrameworks: 'static', enableSceneSupport: true } }],
    ...(hasPush ? ['@react-native-firebase/app', '@react-native-firebase/messaging'] : []),
    ...(hasReportReader ? ['@sentry/react-native/expo'] : []),
  ],
};

module.exports = withWholeTexts(withPushPods(hasPush ? config : withoutPushClaim(config)));

import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, withAndroidStyles, withPodfile } from 'expo/config-plugins';

/**
 * The phone build. Services that need a file or a key of their vendor join the build only where that is given:
 * GOOGLE_SERVICES_JSON and GOOGLE_SERVICE_INFO_PLIST name the push and analytics project's files.
 */
const { EXPO_PUBLIC_API_HOST, GOOGLE_SERVICES_JSON, GOOGLE_SERVICE_INFO_PLIST, SENTRY_PROJECT } = process.env;
const hasFirebase = Boolean(GOOGLE_SERVICES_JSON && GOOGLE_SERVICE_INFO_PLIST);

const LOCATION_TEXT = 'Tillora shows where you are on your fields and records the track of a running job.';

const plugins: ExpoConfig['plugins'] = [
  'expo-asset',
  'expo-font',
  'expo-sqlite',
  ['expo-secure-store', { faceIDPermission: false }],
  'expo-localization',
  'expo-web-browser',
  'expo-video',
  '@maplibre/maplibre-react-native',
  '@react-native-community/datetimepicker',
  ['expo-splash-screen', { image: './assets/images/splash.png', backgroundColor: '#FFFFFF', imageWidth: 160 }],
  [
    'expo-location',
    {
      locationAlwaysAndWhenInUsePermission: LOCATION_TEXT,
      locationAlwaysPermission: LOCATION_TEXT,
      locationWhenInUsePermission: LOCATION_TEXT,
      // Nobody is ever asked for it. The store refuses a build without the text, since the library could ask.
      motionUsagePermission: 'Tillora does not use your motion data.',
      isAndroidBackgroundLocationEnabled: true,
      isAndroidForegroundServiceEnabled: true,
      isIosBackgroundLocationEnabled: true,
    },
  ],
  [
    'expo-image-picker',
    {
      cameraPermission: 'Tillora takes photos for your notes, jobs and harvests.',
      photosPermission: 'Tillora adds photos from your gallery to notes, jobs and harvests.',
      microphonePermission: false,
    },
  ],
  [
    'expo-build-properties',
    {
      // From iOS 27 on the system ends an app at once that has no scene, if Xcode 27 or a later one has built it.
      ios: { useFrameworks: 'static', enableSceneSupport: true },
      // The local backend speaks plain HTTP. Without this, Android lets only a debug build ask it.
      android: { usesCleartextTraffic: !EXPO_PUBLIC_API_HOST?.startsWith('https:') },
    },
  ],
];
if (hasFirebase) plugins.push('@react-native-firebase/app', '@react-native-firebase/crashlytics');
if (SENTRY_PROJECT) plugins.push(['@sentry/react-native/expo', { project: SENTRY_PROJECT }]);

const config: ExpoConfig = {
  name: 'Tillora',
  slug: 'tillora',
  scheme: 'tillora',
  version: '1.0.0',
  orientation: 'default',
  userInterfaceStyle: 'light',
  icon: './assets/images/icon.png',
  platforms: ['ios', 'android', 'web'],
  ios: {
    bundleIdentifier: 'example.tillora.app',
    supportsTablet: true,
    googleServicesFile: GOOGLE_SERVICE_INFO_PLIST,
    entitlements: hasFirebase ? { 'aps-environment': 'production' } : undefined,
    infoPlist: {
      UIBackgroundModes: ['location', 'fetch', 'remote-notification'],
      LSApplicationQueriesSchemes: ['whatsapp'], // else iOS doesn't tell whether it is there
    },
  },
  android: {
    package: 'example.tillora.app',
    googleServicesFile: GOOGLE_SERVICES_JSON,
    adaptiveIcon: { foregroundImage: './assets/images/adaptive-icon.png', backgroundColor: '#FFFFFF' },
    // A job's positions wait for the app in a queue that outlasts a restart of the phone: expo-task-manager asks for that, and
    // crashes at the first position where RECEIVE_BOOT_COMPLETED is missing.
    permissions: ['POST_NOTIFICATIONS', 'WAKE_LOCK', 'RECEIVE_BOOT_COMPLETED'],
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/images/favicon.png' },
  plugins,
  experiments: { reactCompiler: true },
};

/** The dark modes of Xiaomi and some others recolour apps that don't refuse it: the texts, and not what is drawn below them. */
const lightConfig = withAndroidStyles(config, (build) => {
  const { assignStylesValue, getAppThemeGroup } = AndroidConfig.Styles;
  const refusal = { add: true, parent: getAppThemeGroup(), name: 'android:forceDarkAllowed', value: 'false' };
  build.modResults = assignStylesValue(build.modResults, refusal);
  return build;
});

/** Firebase's pods are in every iPhone build, and `pod install` refuses them as Swift packages among static frameworks. */
const FIREBASE_AS_PODS = '$RNFirebaseDisableSPM = true\n';
export default withPodfile(lightConfig, (build) => {
  const { contents } = build.modResults;
  if (!contents.startsWith(FIREBASE_AS_PODS)) build.modResults.contents = FIREBASE_AS_PODS + contents;
  return build;
});

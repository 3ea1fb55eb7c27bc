import type { ExpoConfig } from 'expo/config';
import { readFileSync } from 'fs';

const brands = {
  halvern: { name: 'Halvern', identifier: 'com.halvern.alerting', colour: '#213D60' },
  ardenix: { name: 'Ardenix', identifier: 'com.halvern.ardenix', colour: '#0F7173' },
  farovia: { name: 'Farovia', identifier: 'com.halvern.farovia', colour: '#244F7D' },
} as const;

type BrandWord = keyof typeof brands;

const chosen = process.env.ALERTS_BRAND ?? 'halvern';
if (!(chosen in brands)) throw new Error(`ALERTS_BRAND is one of ${Object.keys(brands).join(', ')}`);
const word = chosen as BrandWord;
const brand = brands[word];

const readJson = (file: string): unknown => JSON.parse(readFileSync(file, 'utf8'));

/** Where settings lack a text of the example, or still have its "…", as "hosts.Qarn.ProdEU". */
const findGaps = (example: unknown, given: unknown, path: string[] = []): string[] => {
  if (typeof example === 'string')
    return typeof given === 'string' && !given.includes('…') ? [] : [path.join('.')];
  return Object.entries(example as object).flatMap(([name, part]) =>
    findGaps(part, (given as Record<string, unknown> | undefined)?.[name], [...path, name]),
  );
};

/**
 * Hosts and service keys of a real deployment; without a file the application talks to services/. A gap would be filled from
 * there, with numbers that nobody answers.
 */
const deployment = (): unknown => {
  const file = process.env.ALERTS_SETTINGS;
  if (!file) return undefined;
  const settings = readJson(file);
  const gaps = findGaps(readJson('deployment.example.json'), settings);
  if (gaps.length > 0) throw new Error(`${file} lacks ${gaps.join(', ')}`);
  if (!process.env.ALERTS_GOOGLE_SERVICES)
    throw new Error('Without the file that ALERTS_GOOGLE_SERVICES names no alert reaches a phone');
  return settings;
};

/** Phones and stores take an update only under a higher one. */
const versionCode = Number(process.env.ALERTS_VERSION_CODE ?? 1);
if (!Number.isInteger(versionCode) || versionCode < 1)
  throw new Error('ALERTS_VERSION_CODE is a whole number');

const picture = (name: string) => `./app/assets/brands/${word}/${name}.png`;

const face = (file: string, weight: number, style?: 'italic') => ({
  path: `./app/assets/fonts/${file}.ttf`,
  weight,
  style,
});

/** Families with their own bold face, so that a bold text doesn't fall back to the system's font. */
const fonts = [
  {
    fontFamily: 'Lato-Regular',
    fontDefinitions: [face('Lato-Regular', 400), face('Lato-Bold', 700), face('Lato-Italic', 400, 'italic')],
  },
  { fontFamily: 'Lato-Light', fontDefinitions: [face('Lato-Light', 400), face('Lato-Bold', 700)] },
  { fontFamily: 'Lato-Bold', fontDefinitions: [face('Lato-Bold', 400), face('Lato-Bold', 700)] },
  { fontFamily: 'Lato-Italic', fontDefinitions: [face('Lato-Italic', 400)] },
  {
    fontFamily: 'NotoKufiArabic-Regular',
    fontDefinitions: [face('NotoKufiArabic-Regular', 400), face('NotoKufiArabic-Bold', 700)],
  },
  {
    fontFamily: 'NotoKufiArabic-Bold',
    fontDefinitions: [face('NotoKufiArabic-Bold', 400), face('NotoKufiArabic-Bold', 700)],
  },
];

const config: ExpoConfig = {
  name: brand.name,
  slug: 'alerts',
  version: '5.1.1',
  orientation: 'portrait',
  icon: picture('icon'),
  userInterfaceStyle: 'light',
  platforms: ['android', 'web'],
  android: {
    package: brand.identifier,
    versionCode,
    // Push messages need the Firebase project's own file.
    googleServicesFile: process.env.ALERTS_GOOGLE_SERVICES,
    adaptiveIcon: { foregroundImage: picture('adaptive-icon'), backgroundColor: brand.colour },
    permissions: [
      'ACCESS_COARSE_LOCATION',
      'ACCESS_FINE_LOCATION',
      'ACCESS_BACKGROUND_LOCATION',
      'POST_NOTIFICATIONS',
      'READ_CALENDAR',
      'WRITE_CALENDAR',
      'RECEIVE_BOOT_COMPLETED',
      'SCHEDULE_EXACT_ALARM',
      'WAKE_LOCK',
    ],
    // Every new project may draw over other applications. Only the developer's menu needs that, and asks for itself.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
  },
  web: { bundler: 'metro', output: 'single', name: brand.name },
  plugins: [
    ['expo-notifications', { icon: picture('notification-icon'), color: brand.colour }],
    [
      'expo-location',
      // The service keeps the phone's position and network while a call for help runs.
      { isAndroidBackgroundLocationEnabled: true, isAndroidForegroundServiceEnabled: true },
    ],
    ['expo-splash-screen', { image: picture('splash'), backgroundColor: '#FFFFFF', imageWidth: 220 }],
    ['expo-font', { android: { fonts } }],
    ['expo-image-picker', { microphonePermission: false }],
    'expo-secure-store',
    'react-native-background-fetch',
    '@rnmapbox/maps',
    './plugins/androidProject',
  ],
  // For the local back end: where a phone finds it, and a token for the map, which has none of its own there.
  extra: {
    deployment: deployment(),
    origin: process.env.ALERTS_ORIGIN,
    mapToken: process.env.ALERTS_MAP_TOKEN,
  },
};

export default config;

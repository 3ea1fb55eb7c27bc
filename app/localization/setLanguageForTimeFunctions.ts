import dayjs from 'dayjs';

/** The library writes "AM" and "PM" in languages whose words for them it lacks. */
const nameDayHalves = (locale: string, meridiem: (hour: number) => string): void => {
  Object.assign(dayjs.Ls[locale] ?? {}, { meridiem });
};

/** The library's Arabic date can't be typed: it has marks that nobody sees, and months of one digit. */
const writeArabicDates = (): void => {
  Object.assign(dayjs.Ls.ar?.formats ?? {}, { L: 'DD/MM/YYYY' });
};

/** Two of something are a word of their own, and from eleven on the word is that for one again. */
const countInArabic =
  (two: string, few: string, many: string) =>
  (count: number): string => {
    if (count === 2) return two;
    return `${count} ${count <= 10 ? few : many}`;
  };

const writeArabicTimeSpans = (): void => {
  Object.assign(dayjs.Ls.ar?.relativeTime ?? {}, {
    mm: countInArabic('دقيقتين', 'دقائق', 'دقيقة'),
    hh: countInArabic('ساعتين', 'ساعات', 'ساعة'),
    dd: countInArabic('يومين', 'أيام', 'يومًا'),
    MM: countInArabic('شهرين', 'أشهر', 'شهرًا'),
    yy: countInArabic('عامين', 'أعوام', 'عامًا'),
  });
};

const partOfHindiDay = (hour: number): string => {
  if (hour < 4 || hour >= 20) return 'रात';
  if (hour < 10) return 'सुबह';
  return hour < 17 ? 'दोपहर' : 'शाम';
};

/** The date library's own languages, each read when it is chosen. English (US) is built in. */
const loaders: Record<string, () => Promise<unknown>> = {
  en: () => Promise.resolve(),
  ar: () =>
    import('dayjs/locale/ar').then(() => {
      writeArabicDates();
      writeArabicTimeSpans();
    }),
  'zh-cn': () => import('dayjs/locale/zh-cn'),
  'zh-tw': () => import('dayjs/locale/zh-tw'),
  cs: () => import('dayjs/locale/cs'),
  da: () => import('dayjs/locale/da'),
  nl: () => import('dayjs/locale/nl'),
  'en-gb': () => import('dayjs/locale/en-gb'),
  fi: () => import('dayjs/locale/fi'),
  fr: () => import('dayjs/locale/fr'),
  'fr-ca': () => import('dayjs/locale/fr-ca'),
  de: () => import('dayjs/locale/de'),
  el: () =>
    import('dayjs/locale/el').then(() => nameDayHalves('el', (hour) => (hour < 12 ? 'π.μ.' : 'μ.μ.'))),
  hi: () => import('dayjs/locale/hi').then(() => nameDayHalves('hi', partOfHindiDay)),
  hu: () => import('dayjs/locale/hu'),
  it: () => import('dayjs/locale/it'),
  ja: () => import('dayjs/locale/ja'),
  ko: () => import('dayjs/locale/ko'),
  nb: () => import('dayjs/locale/nb'),
  pl: () => import('dayjs/locale/pl'),
  pt: () => import('dayjs/locale/pt'),
  'pt-br': () => import('dayjs/locale/pt-br'),
  ro: () => import('dayjs/locale/ro'),
  ru: () => import('dayjs/locale/ru'),
  es: () => import('dayjs/locale/es'),
  'es-mx': () => import('dayjs/locale/es-mx'),
  sv: () => import('dayjs/locale/sv'),
  th: () => import('dayjs/locale/th'),
  tr: () => import('dayjs/locale/tr'),
};

/** Dates and times follow the language. Without a code they stay as they are. */
export const setLanguageForTimeFunctions = async (timeLocaleCode?: string): Promise<void> => {
  const load = timeLocaleCode ? loaders[timeLocaleCode] : undefined;
  if (!timeLocaleCode || !load) return;
  await load();
  dayjs.locale(timeLocaleCode);
};

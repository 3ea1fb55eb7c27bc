/**
 * Supplies the three day phrases that formatTimestamp looks up by the current dayjs locale and
 * hands to the calendar plugin as sameDay, lastDay and nextDay. The reader takes them by position,
 * so two swapped phrases would still compile and name the wrong day. Text in square brackets is
 * printed as it stands, while LT outside them becomes the time in the locale's own form: "[Heute
 * um] LT [Uhr]" gives "Heute um 13:05 Uhr".
 */
type Phrases = [today: string, yesterday: string, tomorrow: string];

const arabic: Phrases = ['[اليوم عند الساعة] LT', '[أمس عند الساعة] LT', '[غدًا عند الساعة] LT'];
/**
 * Serves both "en" and "en-gb": LT alone makes the difference, "1:05 PM" in one and "13:05" in the
 * other.
 */
const english: Phrases = ['[Today at] LT', '[Yesterday at] LT', '[Tomorrow at] LT'];
const french: Phrases = ['[Aujourd’hui à] LT', '[Hier à] LT', '[Demain à] LT'];
const portuguese: Phrases = ['[Hoje às] LT', '[Ontem às] LT', '[Amanhã às] LT'];
const spanish: Phrases = ['[Hoy a las] LT', '[Ayer a las] LT', '[Mañana a las] LT'];

/** How each language writes a time of today, yesterday and tomorrow, by the date library's locale names. */
export const calendarPhrases: Readonly<Record<string, Phrases>> = {
  ar: arabic,
  cs: ['[Dnes v] LT', '[Včera v] LT', '[Zítra v] LT'],
  da: ['[I dag kl.] LT', '[I går kl.] LT', '[I morgen kl.] LT'],
  de: ['[Heute um] LT [Uhr]', '[Gestern um] LT [Uhr]', '[Morgen um] LT [Uhr]'],
  el: ['[Σήμερα στις] LT', '[Χθες στις] LT', '[Αύριο στις] LT'],
  en: english,
  'en-gb': english,
  es: spanish,
  'es-mx': spanish,
  fi: ['[Tänään klo] LT', '[Eilen klo] LT', '[Huomenna klo] LT'],
  fr: french,
  'fr-ca': french,
  hi: ['[आज] LT', '[कल] LT', '[कल] LT'],
  hu: ['[Ma] LT[-kor]', '[Tegnap] LT[-kor]', '[Holnap] LT[-kor]'],
  it: ['[Oggi alle] LT', '[Ieri alle] LT', '[Domani alle] LT'],
  ja: ['[今日] LT', '[昨日] LT', '[明日] LT'],
  ko: ['[오늘] LT', '[어제] LT', '[내일] LT'],
  nb: ['[I dag kl.] LT', '[I går kl.] LT', '[I morgen kl.] LT'],
  nl: ['[Vandaag om] LT', '[Gisteren om] LT', '[Morgen om] LT'],
  pl: ['[Dziś o] LT', '[Wczoraj o] LT', '[Jutro o] LT'],
  pt: portuguese,
  'pt-br': portuguese,
  ro: ['[Azi la] LT', '[Ieri la] LT', '[Mâine la] LT'],
  ru: ['[Сегодня, в] LT', '[Вчера, в] LT', '[Завтра, в] LT'],
  sv: ['[Idag kl.] LT', '[Igår kl.] LT', '[Imorgon kl.] LT'],
  th: ['[วันนี้ เวลา] LT', '[เมื่อวานนี้ เวลา] LT', '[พรุ่งนี้ เวลา] LT'],
  tr: ['[Bugün saat] LT', '[Dün saat] LT', '[Yarın saat] LT'],
  'zh-cn': ['[今天] LT', '[昨天] LT', '[明天] LT'],
  'zh-tw': ['[今天] LT', '[昨天] LT', '[明天] LT'],
};

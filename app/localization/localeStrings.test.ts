import { formatString } from '../core/utils/formatString';
import { localeStrings } from './localeStrings';

describe('localeStrings', () => {
  afterEach(() => localeStrings.setLocale('en_US'));

  it('reads the current language, with English behind it', async () => {
    await localeStrings.setLocale('de');
    expect(localeStrings.getLanguage()).toBe('de');
    expect(localeStrings.textFor('countryCodeNameDE')).toBe('Deutschland');
    expect(formatString(localeStrings.minPasswordLength, 8)).toBe('Minimum 8 characters');
    await localeStrings.setLocale('en_GB');
    expect(localeStrings.getLanguage()).toBe('en_GB');
    expect(localeStrings.textFor('countryCodeNameDE')).toBe('Germany');
  });

  it('has no text for an unknown key, whatever JavaScript objects know', () => {
    for (const key of ['countryCodeNameZZ', 'usernamerequired', 'constructor', 'toString'])
      expect(localeStrings.textFor(key)).toBeUndefined();
  });

  it.each([
    ['el_GR', 'Γενικά', 'ΓΕΝΙΚΑ'],
    ['tr_TR', 'Bildirimler', 'BİLDİRİMLER'],
    ['en_US', 'Inbox', 'INBOX'],
  ] as const)('writes capitals as %s does', async (locale, text, capitals) => {
    await localeStrings.setLocale(locale);
    expect(localeStrings.inCapitals(text)).toBe(capitals);
  });

  it('ends with the language that was asked for last', async () => {
    await Promise.all([localeStrings.setLocale('de'), localeStrings.setLocale('en_US')]);
    expect(localeStrings.getLanguage()).toBe('en_US');
  });
});

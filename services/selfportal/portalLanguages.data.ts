const ids = ['en_US', 'en_GB', 'de_DE', 'es_ES', 'fr_FR', 'it_IT', 'ja_JP', 'nl_NL', 'pt_BR', 'zh_CN'];

const names = new Intl.DisplayNames('en', { type: 'language' });

/** The languages in which a portal writes to its contacts. */
export const portalLanguages = ids.map((id) => ({ id, displayName: names.of(id.replace('_', '-')) ?? id }));

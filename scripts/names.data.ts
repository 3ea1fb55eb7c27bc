export const countryCodes = (
  'US AC AF AX AL DZ AS AD AO AI AQ AG AR AM AW AU AT AZ BS BH BD BB BY BE BZ BJ BM BT BO BA ' +
  'BW BR IO BN BG BF BI BQ KH CM CA CV KY CF TD CL CN CX CC CO KM CG CD CK CR CI HR CU CW CY ' +
  'CZ DK DJ DM DO EI EC EG SV GQ ER EE ET FK FO FJ FI FR GF PF GA GM GE DE GH GI GR GL GD GP ' +
  'GU GT GG GN GW GY HT VA HN HK HU IS IN ID IR IQ IE IM IL IT JM JP JE JO KZ KE KI KP KR XK ' +
  'KW KG LA LV LB LS LR LY LI LT LU MO MK MG MW MY MV ML MT MH MQ MR MU YT MX FM MD MC MN ME ' +
  'MS MA MZ MM NA NR NP NL AN NC NZ NI NE NG NU NF MP NO OM PK PW PS PA PG PY PE PH PN PL PT ' +
  'PR QA RO RU RW RE BL SH KN LC MF PM VC WS SM ST SA SN RS SC SL SG SX SK SI SB SO ZA SS GS ' +
  'ES LK SD SR SJ SZ SE CH SY TW TJ TZ TH TL TG TK TO TT TN TR TM TC TV UG UA AE GB UY UZ VU ' +
  'VE VN VG VI WF YE ZM ZW'
).split(' ');

/** Only English has a text for them. */
export const onlyInEnglish = ['AC', 'BQ', 'CW', 'EI'];

/** Gone as a state; the language data has the name of Curaçao for its code. */
export const netherlandsAntilles: Record<string, string> = {
  en_US: 'Netherlands Antilles',
  ar_AE: 'جزر الأنتيل الهولندية',
  cs_CZ: 'Nizozemské Antily',
  da_DK: 'Hollandske Antiller',
  de: 'Niederländische Antillen',
  el_GR: 'Ολλανδικές Αντίλλες',
  es_ES: 'Antillas Neerlandesas',
  fi: 'Alankomaiden Antillit',
  fr: 'Antilles néerlandaises',
  hi_IN: 'नीदरलैंड एंटिलीज़',
  hu_HU: 'Holland Antillák',
  it: 'Antille Olandesi',
  ja_JP: 'オランダ領アンティル',
  ko_KR: '네덜란드령 안틸레스',
  nb_NO: 'De nederlandske Antillene',
  nl: 'Nederlandse Antillen',
  pl_PL: 'Antyle Holenderskie',
  pt_BR: 'Antilhas Holandesas',
  pt_PT: 'Antilhas Neerlandesas',
  ro_RO: 'Antilele Olandeze',
  ru: 'Нидерландские Антильские острова',
  sv_SE: 'Nederländska Antillerna',
  th_TH: 'เนเธอร์แลนด์แอนทิลลิส',
  tr_TR: 'Hollanda Antilleri',
  zh_CN: '荷属安的列斯',
  zh_TW: '荷屬安地列斯',
};

/** Names that this system writes in its own way, by locale and country code. */
export const countryExceptions: Record<string, Record<string, string>> = {
  en_US: {
    BO: 'Bolivia, Plurinational State of',
    CD: 'Congo, the Democratic Republic of the',
    EI: 'Easter Island',
    FM: 'Micronesia, Federated States of',
    IR: 'Iran, Islamic Republic of',
    KP: "Korea, Democratic People's Republic of",
    KR: 'Korea, Republic of',
    PS: 'Palestinian Territory, Occupied',
    SH: 'Saint Helena, Ascension and Tristan da Cunha',
    TZ: 'Tanzania, United Republic of',
    VE: 'Venezuela, Bolivarian Republic of',
    VG: 'Virgin Islands, British',
    VI: 'Virgin Islands, U.S.',
  },
  hi_IN: { IN: 'इंडिया' },
  pt_BR: { CZ: 'República Tcheca', NL: 'Holanda', SG: 'Cingapura' },
  pt_PT: { CZ: 'República Checa' },
  ru: { SX: 'Сен-Мартен' },
  tr_TR: { VI: 'ABD Virjin Adaları' },
};

/** Where the language data has another form than the one that stands alone. */
export const monthExceptions: Record<string, string> = {
  el_GR:
    'Ιανουάριος Φεβρουάριος Μάρτιος Απρίλιος Μάιος Ιούνιος Ιούλιος Αύγουστος Σεπτέμβριος Οκτώβριος Νοέμβριος Δεκέμβριος',
  zh_CN: '1月 2月 3月 4月 5月 6月 7月 8月 9月 10月 11月 12月',
};

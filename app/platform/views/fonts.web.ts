import type { Fonts } from './fonts.types';

interface Face {
  family: string;
  source: string;
  weight: string;
  style?: 'normal' | 'italic';
}

const every = '100 900';

/** As on the phone: each face is a family of its own, and "Lato-Regular" also knows its bold and italic cuts. */
const faces = (): Face[] => {
  const regular: string = require('../../assets/fonts/Lato-Regular.ttf');
  const light: string = require('../../assets/fonts/Lato-Light.ttf');
  const bold: string = require('../../assets/fonts/Lato-Bold.ttf');
  const italic: string = require('../../assets/fonts/Lato-Italic.ttf');
  const arabic: string = require('../../assets/fonts/NotoKufiArabic-Regular.ttf');
  const boldArabic: string = require('../../assets/fonts/NotoKufiArabic-Bold.ttf');
  return [
    { family: 'Lato-Regular', source: regular, weight: '400' },
    { family: 'Lato-Regular', source: bold, weight: '700' },
    { family: 'Lato-Regular', source: italic, weight: '400', style: 'italic' },
    { family: 'Lato-Light', source: light, weight: '400' },
    { family: 'Lato-Light', source: bold, weight: '700' },
    { family: 'Lato-Bold', source: bold, weight: every },
    { family: 'Lato-Italic', source: italic, weight: every },
    { family: 'NotoKufiArabic-Regular', source: arabic, weight: '400' },
    { family: 'NotoKufiArabic-Regular', source: boldArabic, weight: '700' },
    { family: 'NotoKufiArabic-Bold', source: boldArabic, weight: every },
  ];
};

const rule = ({ family, source, weight, style = 'normal' }: Face): string =>
  `@font-face{font-family:"${family}";src:url("${source}");font-weight:${weight};` +
  `font-style:${style};font-display:swap}`;

export const fonts: Fonts = {
  // The browser fetches a face when the first text needs it.
  load: () => {
    const sheet = document.createElement('style');
    sheet.textContent = faces().map(rule).join('\n');
    document.head.append(sheet);
  },
  // Without it a browser writes Cyrillic or Chinese, and everything until the face is there, with serifs.
  family: (face) => `${face},System`,
};

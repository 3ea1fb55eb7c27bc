import { drawing } from './SVGImageAssets';

/** The glyphs of search fields and headers, and the disclosure arrow of menu inputs. */
export const AssetConstants = {
  SearchIcon: drawing(() => require('../../assets/images/SearchGlyph.png')),
  CrossIcon: drawing(() => require('../../assets/images/CrossGlyph.png')),
  inputMenuDisclosure: drawing(() => require('../../assets/images/Input_Menu_Disclosure.png')),
} as const;

import { chooseState } from '../browser/appStateSwitch';
import type { PhoneEventKind } from '../browser/phoneEvents';
import { recordEvent } from '../browser/phoneEvents';
import { readSettings } from '../browser/phoneSettings';
import type { Links } from './links.types';

const kinds: Record<string, PhoneEventKind> = {
  'tel:': 'dial',
  'mailto:': 'mail',
  'market:': 'store',
  'http:': 'link',
  'https:': 'link',
};

const kindOf = (url: string): PhoneEventKind | undefined =>
  kinds[/^[a-z]+:/i.exec(url)?.[0].toLowerCase() ?? ''];

export const links: Links = {
  open: (url) => {
    const kind = kindOf(url);
    if (!kind) return Promise.reject(new Error('No application opens this address'));
    recordEvent(kind, url);
    if (kind === 'dial' && readSettings().hasDialer) chooseState('background');
    if (kind === 'link') window.open(url, '_blank', 'noopener');
    return Promise.resolve();
  },
};

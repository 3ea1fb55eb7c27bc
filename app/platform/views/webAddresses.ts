import type { WebViewProps } from './WebView.types';

const ofPages = ['http:', 'https:', 'about:', 'blob:', 'data:'];
const ofPhone = ['tel:', 'mailto:'];

/**
 * Decides about every address that a web page wants to go to. Telephone numbers and mail addresses are for
 * the phone; an address of any other application could start it with whatever the page has in mind.
 */
export const mayOpen = (
  url: string,
  { onRequest, onLink }: Pick<WebViewProps, 'onRequest' | 'onLink'> = {},
): boolean => {
  const scheme = /^[a-z][a-z\d+.-]*:/i.exec(url)?.[0].toLowerCase() ?? '';
  if (ofPhone.includes(scheme)) onLink?.(url);
  return ofPages.includes(scheme) && (onRequest?.(url) ?? true);
};

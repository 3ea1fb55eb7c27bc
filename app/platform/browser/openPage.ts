import { mayOpen } from '../views/webAddresses';
import type { WebViewProps } from '../views/WebView.types';
import type { PageGreeting, PageMessage, PhoneCommand } from './pageBridge.types';

type Events = Omit<WebViewProps, 'ref' | 'testID' | 'style' | 'address'>;

/** The page may say any address; its origin is what the browser knows. */
const trueAddress = (said: string, origin: string): string => (said.startsWith(`${origin}/`) ? said : origin);

const isFromPage = (data: unknown): data is PageGreeting | PageMessage =>
  typeof data === 'object' && data !== null && 'bridge' in data && data.bridge === 'page';

const report = (props: Events, url: string, loading: boolean): void => {
  props.onLoadProgress?.({ url, progress: loading ? 0.5 : 1 });
  props.onNavigation?.({ url, loading });
};

/** A frame can't see that a page never came, only that the network is gone. */
const reportLoaded = (props: Events, url: string): void => {
  report(props, url, false);
  if (navigator.onLine) props.onLoadEnd?.();
  else props.onLoadError?.();
};

const react = (props: Events, message: PageMessage, url: string, send: (command: PhoneCommand) => void) => {
  const { kind } = message;
  if (kind === 'begin') report(props, url, true);
  if (kind === 'move') props.onNavigation?.({ url, loading: false });
  if (kind === 'message') props.onMessage?.({ data: message.data, url });
  if (kind === 'download') props.onFileDownload?.(message.target);
  if (kind === 'request' && mayOpen(message.target, props)) {
    send({ bridge: 'phone', kind: 'open', target: message.target });
  }
  if (kind === 'load') {
    if (props.loadScript) send({ bridge: 'phone', kind: 'run', text: props.loadScript });
    reportLoaded(props, url);
  }
};

export interface OpenPage {
  send(command: PhoneCommand): void;
  close(): void;
}

/** Shows an address in the frame and passes what happens there to the current properties. */
export const openPage = (frame: HTMLIFrameElement, address: string, props: () => Events): OpenPage => {
  let page: string | undefined;
  let expected = '';
  const send = (command: PhoneCommand): void => {
    if (page) frame.contentWindow?.postMessage(command, page);
  };
  /** Android asks for the target of a redirect, too, and shows nothing of it when it is refused. */
  const isRefused = (url: string): boolean => {
    const isRedirect = url !== expected;
    expected = url;
    return isRedirect && !mayOpen(url, props());
  };
  const receive = ({ source, origin, data }: MessageEvent<unknown>): void => {
    if (source !== frame.contentWindow || !isFromPage(data)) return;
    page = origin;
    if (data.kind === 'start') return send({ bridge: 'phone', kind: 'hello' });
    const url = trueAddress(data.url, origin);
    if (data.kind === 'request') expected = data.target;
    if (data.kind === 'begin' && isRefused(url)) frame.src = 'about:blank';
    else react(props(), data, url, send);
  };
  // Pages of others don't carry the bridge: all that is known of them is that they have loaded.
  const loaded = (): void => {
    if (!page) reportLoaded(props(), address);
  };
  window.addEventListener('message', receive);
  frame.addEventListener('load', loaded);
  report(props(), address, true);
  frame.src = address;
  expected = frame.src;
  const close = (): void => {
    window.removeEventListener('message', receive);
    frame.removeEventListener('load', loaded);
  };
  return { send, close };
};

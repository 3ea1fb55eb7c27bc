import type { BrowserContext, CDPSession, Page } from '@playwright/test';

import type { Host } from '../run/createHost';
import type { Modules } from '../run/modules.types';
import type { OpenView, ViewNode } from '../run/views';

interface WebProps {
  newSource?: { uri?: string };
  injectedJavaScript?: string;
  messagingModuleName?: string;
  geolocationEnabled?: boolean;
}

type Tell = (event: string, payload: object) => void;

interface Gate {
  session: CDPSession;
  ask(url: string): Promise<boolean>;
}

/** How long Android's web view waits for the application's word. Then the page loads. */
const patienceMs = 250;

/** Lets a page speak to the application. */
const speech = 'window.ReactNativeWebView = { postMessage: (data) => window.tellApplication(String(data)) };';

/**
 * The application is asked about every address that it hasn't loaded itself: about links, about the target of each
 * redirect, and also about a page's own reload.
 */
const guard = async ({ session, ask }: Gate) => {
  let isOwn = false;
  const { frameTree } = await session.send('Page.getFrameTree');
  session.on('Fetch.requestPaused', ({ requestId, request, frameId, redirectedRequestId }) => {
    const isFree =
      (isOwn && !redirectedRequestId) || request.method !== 'GET' || frameId !== frameTree.frame.id;
    isOwn = false;
    const decide = async (): Promise<void> => {
      if (isFree || (await ask(request.url))) await session.send('Fetch.continueRequest', { requestId });
      else await session.send('Fetch.failRequest', { requestId, errorReason: 'Aborted' });
    };
    // A page that has been closed meanwhile needs no answer.
    decide().catch(() => undefined);
  });
  await session.send('Fetch.enable', { patterns: [{ resourceType: 'Document' }] });
  return {
    load: async (url: string): Promise<void> => {
      isOwn = true;
      await session.send('Page.navigate', { url });
    },
    reload: async (): Promise<void> => {
      isOwn = true;
      await session.send('Page.reload');
    },
  };
};

/** What React Native hears of a page, in the order of Android's web view. */
const report = (page: Page, tell: Tell, props: () => WebProps): void => {
  const state = (url: string, loading: boolean) => ({
    url,
    loading,
    title: '',
    canGoBack: false,
    canGoForward: false,
  });
  page.on('framenavigated', (frame) => {
    if (frame === page.mainFrame()) tell('topLoadingStart', state(frame.url(), true));
  });
  page.on('load', () => {
    const url = page.url();
    tell('topLoadingProgress', { ...state(url, false), progress: 1 });
    const script = props().injectedJavaScript;
    if (script) page.evaluate(script).catch(() => undefined);
    tell('topLoadingFinish', state(url, false));
  });
  page.on('response', (response) => {
    const { url, status } = { url: response.url(), status: response.status() };
    const isPage = response.request().isNavigationRequest() && response.frame() === page.mainFrame();
    if (isPage && status >= 400)
      tell('topHttpError', { ...state(url, true), statusCode: status, description: '' });
  });
};

/** Android's web view is Chromium, and so is this one: each view has a page of the browser. */
export const openWebService = (host: Host, context: BrowserContext) => {
  const pages = new Map<number, Promise<Page>>();
  const questions = new Map<number, (mayLoad: boolean) => void>();

  const speak = (method: string, { messagingModuleName }: WebProps, nativeEvent: object): void =>
    host.call('RNCWebViewMessagingModule', method, { nativeEvent, messagingModuleName });
  const ask = (props: WebProps, url: string): Promise<boolean> =>
    new Promise((resolve) => {
      const lockIdentifier = questions.size + 1;
      questions.set(lockIdentifier, resolve);
      setTimeout(resolve, patienceMs, true);
      speak('onShouldStartLoadWithRequest', props, { url, lockIdentifier });
    });

  const openView: OpenView = (node: ViewNode, tell) => {
    let props = node.props as WebProps;
    const open = async () => {
      // Where nobody has said no, every page gets what the application may know, and the person isn't asked.
      if (props.geolocationEnabled !== false && host.device.allowed.has('location')) {
        await context.grantPermissions(['geolocation']);
        await context.setGeolocation(host.device.position ?? null);
      }
      const page = await context.newPage();
      await page.exposeBinding('tellApplication', ({ frame }, data: string) =>
        speak('onMessage', props, { data, url: frame.url() }),
      );
      await page.addInitScript(speech);
      report(page, tell, () => props);
      const session = await context.newCDPSession(page);
      const { load, reload } = await guard({ session, ask: (url) => ask(props, url) });
      if (props.newSource?.uri) await load(props.newSource.uri);
      return { page, load, reload };
    };
    const opened = open();
    pages.set(
      node.tag,
      opened.then(({ page }) => page),
    );
    const commands: Record<string, (text: string) => Promise<unknown>> = {
      injectJavaScript: async (text) => (await opened).page.evaluate(text),
      loadUrl: async (url) => (await opened).load(url),
      reload: async () => (await opened).reload(),
      stopLoading: async () => (await opened).page.evaluate('window.stop()'),
    };
    return {
      update: (next) => void (props = next),
      // A page that goes away takes what was meant for it along.
      command: (name, [text]) => void commands[name]?.(String(text)).catch(() => undefined),
      close: () => {
        pages.delete(node.tag);
        void opened.then(({ page }) => page.close()).catch(() => undefined);
      },
    };
  };

  const modules: Modules = {
    react: {
      RNCWebViewModule: {
        isFileUploadSupported: () => Promise.resolve(true),
        shouldStartLoadWithLockIdentifier: (mayLoad: boolean, question: number) =>
          questions.get(question)?.(mayLoad),
      },
      CookieManager: {
        clearAll: () => context.clearCookies().then(() => true),
        getCookies: async (url: string) =>
          Object.fromEntries((await context.cookies(url)).map((cookie) => [cookie.name, cookie])),
      },
    },
  };
  return { modules, views: { RNCWebView: openView }, pages };
};

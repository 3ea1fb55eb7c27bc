/**
 * Portal pages of the local back end carry this script in their head. On a real phone the web view runs texts
 * in the page and gives it `ReactNativeWebView`; a browser lets nobody do that to a frame of another host, so
 * here the page does it itself. See pageBridge.types.ts.
 */
(() => {
  if (window.parent === window) return;

  let phone;
  let allowed;
  const waiting = [];

  const isPhone = (origin) =>
    /^https?:\/\/([a-z]+\.phone\.alerts\.localhost|localhost|127\.0\.0\.1)(:\d+)?$/.test(origin);
  const send = (message) => window.parent.postMessage(message, phone);
  const tell = (kind, more) => {
    const message = { bridge: 'page', kind, url: window.location.href, ...more };
    if (phone) send(message);
    else waiting.push(message);
  };

  const commands = {
    hello: () => waiting.splice(0).forEach(send),
    run: ({ text }) => (0, eval)(text),
    open: ({ target }) => {
      allowed = target;
      if (target === window.location.href) window.location.reload();
      else window.location.href = target;
    },
  };

  window.addEventListener('message', ({ source, origin, data }) => {
    if (source !== window.parent || data?.bridge !== 'phone' || !isPhone(origin)) return;
    phone = origin;
    commands[data.kind]?.(data);
  });

  window.ReactNativeWebView = { postMessage: (data) => tell('message', { data: String(data) }) };

  // The phone may refuse each address, as Android's web view has it: also that of a reload, not posted forms and steps back.
  const mayBeRefused = ({ cancelable, destination, formData, hashChange, navigationType }) =>
    phone &&
    cancelable &&
    !destination.sameDocument &&
    !formData &&
    !hashChange &&
    ['push', 'replace', 'reload'].includes(navigationType) &&
    destination.url !== allowed;

  window.navigation?.addEventListener('navigate', (event) => {
    const target = event.destination.url;
    if (event.downloadRequest !== null && phone) {
      event.preventDefault();
      tell('download', { target });
    } else if (mayBeRefused(event)) {
      event.preventDefault();
      tell('request', { target });
    }
  });
  window.navigation?.addEventListener('currententrychange', () => tell('move'));

  window.addEventListener('load', () => tell('load'));

  // Says nothing but that it is there, so anybody may hear it.
  window.parent.postMessage({ bridge: 'page', kind: 'start' }, '*');
  tell('begin');
})();

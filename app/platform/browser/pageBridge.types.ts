/** The first word of a page that carries `pageBridge.js`; "hello" answers it. */
export interface PageGreeting {
  bridge: 'page';
  kind: 'start';
}

/** What such a page tells the simulated phone then. */
export type PageMessage = { bridge: 'page'; url: string } & (
  | { kind: 'begin' | 'load' | 'move' }
  | { kind: 'message'; data: string }
  | { kind: 'request'; target: string }
  | { kind: 'download'; target: string }
);

/** What the phone tells the page. */
export type PhoneCommand =
  | { bridge: 'phone'; kind: 'hello' }
  | { bridge: 'phone'; kind: 'run'; text: string }
  | { bridge: 'phone'; kind: 'open'; target: string };

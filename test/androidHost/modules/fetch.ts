/*
 * Carries out Expo's `fetch` through `send`. A `NativeRequest` is built around a `NativeResponse`;
 * `start` waits for the whole reply and stores it in the response, whose getters and body methods
 * then read from it. Nothing of the body is therefore available before the promise of `start` is
 * fulfilled.
 */
import type { AxiosResponse } from 'axios';

import type { Host } from '../run/createHost';
import { SharedObject } from '../run/expoClasses';
import { headersOf, send } from './request';

interface RequestInit {
  method: string;
  headers: [string, string][];
  redirect: 'follow' | 'manual' | 'error';
}

/** Expo's own `fetch`: its script part builds on these two classes. */
export const fetchClasses = ({ device, engine }: Host) => {
  class NativeResponse extends SharedObject {
    reply?: AxiosResponse<Buffer>;

    get status(): number {
      // -1 means that there is no reply yet; a real status can't be mistaken for it.
      return this.reply?.status ?? -1;
    }
    get statusText(): string {
      return this.reply?.statusText ?? '';
    }
    get url(): string {
      return this.reply?.config.url ?? '';
    }
    get redirected(): boolean {
      return false;
    }
    get bodyUsed(): boolean {
      return false;
    }
    get _rawHeaders(): unknown {
      return engine.receive(this.reply ? headersOf(this.reply) : []);
    }
    text(): unknown {
      return engine.promiseOf(Promise.resolve(this.reply?.data.toString()));
    }
    arrayBuffer(): unknown {
      return engine.promiseOf(Promise.resolve(engine.bytes(this.reply?.data ?? []).buffer));
    }
    /**
     * The body is complete by now, so the script gets it in one piece and there is nothing left to
     * stream.
     */
    startStreaming(): unknown {
      return engine.promiseOf(Promise.resolve(engine.bytes(this.reply?.data ?? [])));
    }
    cancelStreaming(): void {}
  }

  class NativeRequest extends SharedObject {
    readonly #abortion = new AbortController();
    readonly #response: NativeResponse;

    constructor(response: NativeResponse) {
      super();
      this.#response = response;
    }
    async #send(
      url: string,
      { method, headers, redirect }: RequestInit,
      body: Uint8Array | null,
    ): Promise<void> {
      // `send` accepts every status, so a 404 fills `reply` too. Only a request that fails or is
      // aborted rejects, and then `reply` stays unset. Without 'follow' a redirect is itself the
      // reply.
      this.#response.reply = await send(device, {
        method,
        url,
        body,
        headers: Object.fromEntries(headers),
        followsRedirects: redirect === 'follow',
        signal: this.#abortion.signal,
      });
    }
    start(url: string, init: RequestInit, body: Uint8Array | null): unknown {
      return engine.promiseOf(this.#send(url, init, body));
    }
    cancel(): void {
      this.#abortion.abort();
    }
  }
  return { NativeRequest, NativeResponse };
};

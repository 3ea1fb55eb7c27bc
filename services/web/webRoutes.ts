/*
 * Answers GET requests by the host they arrive on. Apart from /callback, a request without a page
 * host gets a web file; on a page host, page files come first, then the console or the account
 * portal by the host's name. A page host with another name ends in a 404 refusal.
 */
import type { FastifyPluginAsync, FastifyReply, FastifyRequest } from 'fastify';

import { showAccountPortal } from '../account/showAccountPortal';
import { sendReport } from '../console/sendReport';
import { Refusal } from '../gateway/Refusal';
import { describePortalUser } from '../identity/portalSession';
import type { Store } from '../store/createStore';
import { pageAddress, readPageHost } from './pageHosts';
import { renderPage, sendPageFile } from './renderPage';
import { sendWebFile } from './sendWebFile';

const identity = '/services/Prod/identity';

const showConsole = (store: Store, request: FastifyRequest, reply: FastifyReply, workspace: string) => {
  // The test looks at the whole URL, query included, and stands first so that a report request
  // gets the report and not the page.
  if (request.url.includes('downloader.do')) return sendReport(store, request, reply, workspace);
  const authority = `${pageAddress(request, 'identity')}${identity}`;
  const user = describePortalUser(store, request, workspace);
  return renderPage(reply, 'console', { workspace, authority, identity, user });
};

/** Everything that is no service: the portals by their host names, and the application on all others. */
export const webRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    // Where a sign-in without a page ends, on whichever host the client can reach.
    server.get('/callback', async (_, reply) => renderPage(reply, 'signedIn', {}));
    server.get('/*', async (request, reply) => {
      const host = readPageHost(request);
      if (!host) return sendWebFile(request, reply);
      // Takes the one segment after /pages/ and stops at a slash or a query: /pages/app.js?v=2
      // gives app.js. This comes before the names are compared, so page files are found on each
      // page host.
      const file = /^\/pages\/([^/?]+)/.exec(request.url)?.[1];
      if (file) return sendPageFile(reply, file);
      if (host.name === 'console') return showConsole(store, request, reply, host.workspace);
      if (host.name === 'account') return showAccountPortal(store, request, reply);
      throw new Refusal(404, 'No such page');
    });
  };

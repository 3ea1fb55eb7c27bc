import { createHash, randomBytes } from 'node:crypto';

import type { FastifyReply, FastifyRequest } from 'fastify';

import { Refusal } from '../gateway/Refusal';
import { describePortalUser } from '../identity/portalSession';
import type { Store } from '../store/createStore';
import { makePdf } from '../vaultel/makePdf';
import { pageAddress } from '../web/pageHosts';
import { renderPage } from '../web/renderPage';
import { legalTexts } from './legalTexts.data';

const callback = '/identity/signin/callback';

interface Portal {
  workspace: string;
  title: string;
}

/** The community has its own address; travellers come with their invitation code. */
const findPortal = (store: Store, name: string): Portal | undefined => {
  if (name.toLowerCase() === 'ardenix') return { workspace: 'ardenix', title: 'Ardenix community' };
  const invitation = store.collections.invitations.find(({ code }) => code === name.toUpperCase());
  return invitation && { workspace: invitation.info.workspace, title: invitation.info.portalName };
};

/** The page learns its person from the portals' session, so nobody redeems the code of this sign-in. */
const signInAddress = (request: FastifyRequest, { workspace }: Portal, name: string): string => {
  const members = new URLSearchParams({
    client_id: 'account-portal',
    redirect_uri: `${pageAddress(request, 'account')}${callback}`,
    response_type: 'code',
    scope: 'openid profile',
    code_challenge: createHash('sha256').update(randomBytes(32)).digest('base64url'),
    code_challenge_method: 'S256',
    namespace: workspace,
    state: name,
  });
  const returnUrl = encodeURIComponent(`/connect/authorize/callback?${members}`);
  return `${pageAddress(request, 'identity')}/services/Prod/identity/SignIn?ReturnUrl=${returnUrl}`;
};

/** By the identifier of the application. */
const brands: Record<string, string | undefined> = {
  'com.halvern.alerting': 'Halvern',
  'com.halvern.ardenix': 'Ardenix',
  'com.halvern.farovia': 'Farovia',
};

const showLegalText = (reply: FastifyReply, application = '', name = '') => {
  const brand = brands[application];
  const text = brand && legalTexts(brand)[name.replace(/\.pdf$/, '')];
  if (!text) throw new Refusal(404, 'No such text');
  if (!name.endsWith('.pdf')) return renderPage(reply, 'legal', { ...text, brand });
  return reply.type('application/pdf').send(makePdf([text.title, '', ...text.paragraphs]));
};

export const showAccountPortal = (store: Store, request: FastifyRequest, reply: FastifyReply) => {
  const { pathname, searchParams } = new URL(pageAddress(request, 'account') + request.url);
  if (pathname === callback) return reply.redirect(`/${encodeURIComponent(searchParams.get('state') ?? '')}`);
  const [name = '', ...below] = pathname.split('/').filter(Boolean).map(decodeURIComponent);
  if (name === 'legal') return showLegalText(reply, ...below);
  const portal = findPortal(store, name);
  if (!portal) throw new Refusal(404, 'No such portal');
  const user = describePortalUser(store, request, portal.workspace);
  if (!user) {
    // The page may still hold the record of somebody whose session another portal has ended.
    return reply.header('clear-site-data', '"storage"').redirect(signInAddress(request, portal, name));
  }
  const authority = `${pageAddress(request, 'identity')}/services/Prod/identity`;
  return renderPage(reply, 'account', { ...portal, authority, user });
};

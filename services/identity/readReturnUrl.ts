import { Refusal } from '../gateway/Refusal';
import type { Store } from '../store/createStore';

const clients = ['ax-mobile-user', 'self-registration-user', 'account-portal'];

/** The members of the authorize address that a sign-in or a registration is for. */
export const readReturnUrl = (returnUrl: string | undefined): URLSearchParams => {
  const [path = '', query = ''] = (returnUrl ?? '').split(/\?(.*)/s);
  const members = new URLSearchParams(query);
  if (path !== '/connect/authorize/callback' || !clients.includes(members.get('client_id') ?? '')) {
    throw new Refusal(400, 'The return address is not one of this service');
  }
  return members;
};

/** The workspace that the return address names, by itself or through an invitation. */
export const findTenant = (store: Store, members: URLSearchParams): string | undefined =>
  members.get('namespace') ??
  store.collections.invitations.find(({ info }) => info.division === members.get('division_uuid'))?.info
    .workspace;

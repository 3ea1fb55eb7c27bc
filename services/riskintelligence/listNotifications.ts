import type { Store } from '../store/createStore';
import type { Account } from '../store/types';
import type { RiskNotification } from './state';

/** What the organisation's security desk has written to this person. */
export const listNotifications = ({ collections }: Store, { id, workspace }: Account): RiskNotification[] =>
  collections.riskNotifications.filter(
    ({ accountIds, ...notification }) =>
      notification.workspace === workspace && (accountIds?.includes(id) ?? true),
  );

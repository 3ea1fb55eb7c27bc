import type { Store } from '../store/createStore';
import type { Account, RiskNotification } from '../store/types';

/** What the organisation's security desk has written to this person. */
export const listNotifications = ({ collections }: Store, { id, workspace }: Account): RiskNotification[] =>
  collections.riskNotifications.filter(
    ({ accountIds, ...notification }) =>
      notification.workspace === workspace && (accountIds?.includes(id) ?? true),
  );

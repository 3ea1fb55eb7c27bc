/*
 * Lists the accounts that share the asker's workspace, the asker included, and joins each with its
 * profile name, panic state and last known position, the latter two looked up under the same risk
 * user id.
 */
import { describeProfile } from '../../qarn/describeProfile';
import type { Store } from '../../store/createStore';
import type { Account } from '../../store/types';
import { riskUserIdOf } from '../rivoTokens';

/** The people of somebody's organisation, and where those are who don't hide. */
export const listColleagues = (store: Store, { workspace }: Account) =>
  store.collections.accounts
    .filter((account) => account.workspace === workspace)
    .map((account) => {
      const id = riskUserIdOf(account);
      const { firstName, lastName } = describeProfile(store, account);
      const place = store.locations.get(id);
      // A missing or ghosted place spreads nothing, so the row then has no location key at all.
      return {
        id,
        name: `${firstName} ${lastName}`,
        panicked: store.riskSettings.get(id)?.panicked ?? 0,
        ...(place && !place.ghosted && { location: { lat: place.latitude, lon: place.longitude } }),
      };
    });

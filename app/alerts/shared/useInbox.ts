import { joinKnown, readKnown } from '../../core/known/known';
import type { Known, LoadName } from '../../core/known/types';
import { authorizationManager } from '../../core/network/authorizationManager';
import type { RootState } from '../../core/store/types';
import { useAppSelector } from '../../core/store/useAppSelector';
import { alertSources } from '../api/alertSources';
import type { AlertListItem } from '../types';

/** Whose answers make the inbox whole. The account tells whether risk intelligence has anything for the person. */
const listsOf = (state: RootState): LoadName[] => [
  ...Object.values(alertSources)
    .filter(({ hasList }) => hasList(state))
    .map(({ listName }) => listName),
  // Without an identity the phone can't ask for the account any more.
  ...(authorizationManager.jwtToken && state.knownReducer.riskAccount ? (['riskAccount'] as const) : []),
];

const readInbox = (state: RootState): Known<readonly unknown[]> =>
  joinKnown(...listsOf(state).map((name) => readKnown(state, name, [])));

/** Alerts of the inbox, as far as they are known: there is none when everybody who was asked has said so. */
export const useInbox = (alerts: AlertListItem[]): Known<AlertListItem[]> => {
  const load = useAppSelector((state) => readInbox(state).load);
  const isWhole = useAppSelector((state) => readInbox(state).value !== undefined);
  return { value: isWhole || alerts.length > 0 ? alerts : undefined, load };
};

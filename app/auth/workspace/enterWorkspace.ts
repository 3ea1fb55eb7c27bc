import { Constants } from '../../core/config/Constants';
import type { AppThunk } from '../../core/store/types';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { userSetWorkSpace } from '../shared/loginReducer';
import { sessionExpiration } from '../shared/sessionExpiration';
import { lookUpWorkspace, type WorkspaceAnswer } from './lookUpWorkspace';
import { readBranding } from './readBranding';

/** Looks a workspace up and remembers it when there is one. */
export const enterWorkspace =
  (workspace: string): AppThunk<Promise<WorkspaceAnswer>> =>
  async (dispatch) => {
    // The name of the communities' own workspace.
    if (workspace === Constants.IDENTITY.WORKSPACE) return 'unknown';
    const answer = await dispatch(lookUpWorkspace(workspace));
    if (answer === 'found' || answer === 'inBothRegions') {
      await dispatch(readBranding(workspace));
      await keyValueStorage.set(Constants.CURRENTWORKSPACE, workspace);
      dispatch(userSetWorkSpace(workspace));
    }
    // Nobody is signed in here, so a refused look-up has ended no session.
    sessionExpiration.setSessionExpiration(false);
    return answer;
  };

import { Constants } from '../../core/config/Constants';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import type { AppThunk } from '../../core/store/types';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { NamespaceApiService } from '../api/NamespaceApiService';
import { setBranding } from '../shared/loginReducer';

const qarn = 'qarn';

/** Puts the logo of the workspace's brand on the sign-in screens. */
export const readBranding =
  (workspace: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const reply = await NamespaceApiService.getBranding(workspace);
    const isAnswered = reply?.status === HttpStatusCode.SUCCESS;
    const brand = isAnswered && reply.data?.brand === qarn ? qarn : Constants.HALVERN;
    if (isAnswered) await keyValueStorage.set(Constants.CURRENTBRAND, brand);
    dispatch(setBranding(brand));
  };

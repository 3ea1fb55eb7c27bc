import { globalBaseUrls } from '../../core/config/globalBaseUrls';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import type { ApiResult } from '../../core/network/ApiResult';
import { client } from '../../core/network/client';
import { handleResponseErrorInterceptionWithLogout } from '../../core/network/handleResponseErrorInterceptionWithLogout';
import { joinPath } from '../../core/network/joinPath';
import { longestRequestMs } from '../../core/network/longestRequestMs';
import { handleJson } from '../api/handleJson';

export interface VaultelFileMetadata {
  data?: {
    /** The file's name with its extension. */
    name?: string;
  };
}

/** The secure file service. */
export class VaultelApiService {
  /** An id may carry a query, which belongs to the file's own address. */
  static getVaultelMetadataById(fileId: string): Promise<ApiResult<VaultelFileMetadata> | undefined> {
    const [id = ''] = fileId.split('?');
    return client(globalBaseUrls.currentVaultelEnvironment, {
      tokenType: 'jwtToken',
      timeoutMs: longestRequestMs,
      params: { responseInterceptors: [handleJson, handleResponseErrorInterceptionWithLogout] },
    }).get(`${joinPath(RelativePathUrl.vaultelGetFile, id)}/metadata`);
  }
}

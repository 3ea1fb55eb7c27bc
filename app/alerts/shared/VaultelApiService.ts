import { globalBaseUrls } from '../../core/config/HostUrl';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { client } from '../../core/network/client';
import { longestAnswerMs } from '../../core/network/HttpClient';
import type { ApiResult } from '../../core/network/HttpClient.types';
import { joinPath } from '../../core/network/joinPath';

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
    const service = client(globalBaseUrls.currentVaultelEnvironment, {
      tokenType: 'jwtToken',
      timeoutMs: longestAnswerMs,
    });
    return service.get(`${joinPath(RelativePathUrl.vaultelGetFile, id)}/metadata`);
  }
}

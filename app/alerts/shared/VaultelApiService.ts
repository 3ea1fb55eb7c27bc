import { globalBaseUrls } from '../../core/config/HostUrl';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { mobileServiceClientNoLogout } from '../../core/network/client';
import { longestAnswerMs } from '../../core/network/HttpClient';
import { joinPath } from '../../core/network/joinPath';
import type { Reply } from '../../core/network/judgeReply';
import { record, text } from '../../core/utils/readers';

export interface VaultelFileMetadata {
  data?: {
    /** The file's name with its extension. */
    name?: string;
  };
}

const readMetadata = record<VaultelFileMetadata>(
  {},
  { data: record<NonNullable<VaultelFileMetadata['data']>>({}, { name: text }) },
);

/** The secure file service. It wants the identity alone: who is refused here is still signed in. */
export class VaultelApiService {
  /** An id may carry a query, which belongs to the file's own address. */
  static getVaultelMetadataById(fileId: string): Promise<Reply<VaultelFileMetadata>> {
    const [id = ''] = fileId.split('?');
    const service = mobileServiceClientNoLogout(globalBaseUrls.currentVaultelEnvironment, {
      tokenType: 'jwtToken',
      timeoutMs: longestAnswerMs,
    });
    return service.get(`${joinPath(RelativePathUrl.vaultelGetFile, id)}/metadata`, readMetadata);
  }
}

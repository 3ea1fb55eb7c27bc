import { isValidToken } from '../../auth/shared/sessionExpiration';
import { globalBaseUrls } from '../../core/config/HostUrl';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { getAuthorization } from '../../core/network/authorizationManager';
import { connectionManager } from '../../core/network/connectionManager';
import { longestAnswerMs } from '../../core/network/HttpClient';
import { joinPath } from '../../core/network/joinPath';
import type { Reply } from '../../core/network/judgeReply';
import { withTimeout } from '../../core/utils/withTimeout';
import { VaultelApiService } from '../shared/VaultelApiService';

const shownDirectly: ReadonlySet<string> = new Set(['jpg', 'jpeg', 'png', 'pdf']);

/** Where the viewer finds a file, and what it will get: itself, or a preview of it as a PDF. */
export const describeFile = (fileId: string, name: string): { filePath: string; fileType: string } => {
  const [id = '', ...query] = fileId.split('?');
  const extension = name.slice(name.lastIndexOf('.') + 1);
  const isDirect = shownDirectly.has(extension);
  const path = joinPath(RelativePathUrl.vaultelGetFile, id) + (isDirect ? '' : '/preview');
  return {
    filePath: globalBaseUrls.currentVaultelEnvironment + [path, ...query].join('?'),
    fileType: isDirect ? extension : 'pdf',
  };
};

/** Why a file can't be opened. "signedOut": the sign-in doesn't reach as far as the files. */
export type AttachmentProblem = 'notThere' | 'notAllowed' | 'signedOut' | 'offline' | 'failed';

const failure = (): AttachmentProblem => (connectionManager.isNetworkConnected ? 'failed' : 'offline');

const problemOf = (reply: Reply): AttachmentProblem => {
  const reason = reply.fate === 'refused' ? reply.reason : undefined;
  return reason === 'notThere' || reason === 'notAllowed' || reason === 'signedOut' ? reason : failure();
};

const open = async (fileId: string, isWanted: () => boolean): Promise<AttachmentProblem | undefined> => {
  const screen = navigation.currentScreen;
  if (!(await isValidToken())) return 'signedOut';
  const reply = await VaultelApiService.getVaultelMetadataById(fileId);
  if (reply.fate !== 'taken') return problemOf(reply);
  if (!isWanted() || navigation.currentScreen !== screen) return undefined;
  const name = reply.data.data?.name ?? '';
  navigation.navigate(screenNames.ViewView, {
    title: name,
    ...describeFile(fileId, name),
    headers: { Authorization: getAuthorization('jwtToken') },
  });
  return undefined;
};

/** Opens a file in the viewer, unless its person has gone on meanwhile, or returns what stands in the way. */
export const openAttachment = async (
  fileId: string,
  isWanted: () => boolean = () => true,
): Promise<AttachmentProblem | undefined> => {
  let isLate = false;
  return withTimeout(
    open(fileId, () => !isLate && isWanted()),
    longestAnswerMs,
  ).catch(() => {
    isLate = true;
    return failure();
  });
};

import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { getAuthorization } from '../../core/network/getAuthorization';
import { ports } from '../../core/ports';
import { describeFile } from './describeFile';
import { VaultelApiService } from './VaultelApiService';

/** The status that a file was refused with; 401 when the sign-in doesn't reach as far as the files. */
export type AttachmentProblem = number;

/** Opens a file in the viewer, or answers what stands in the way. Without a network there is nothing to tell. */
export const openAttachment = async (fileId: string): Promise<AttachmentProblem | undefined> => {
  if (!(await ports.isValidToken())) return HttpStatusCode.UNAUTHORIZED;
  const reply = await VaultelApiService.getVaultelMetadataById(fileId);
  if (reply?.status !== HttpStatusCode.SUCCESS) return reply?.status;
  const name = reply.data?.data?.name ?? '';
  navigation.navigate(screenNames.ViewView, {
    title: name,
    ...describeFile(fileId, name),
    headers: { Authorization: getAuthorization('jwtToken') },
  });
  return undefined;
};

import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { getAuthorization } from '../../core/network/getAuthorization';
import { ports } from '../../core/ports';
import { currentStore } from '../../core/store/currentStore';
import { describeFile } from './describeFile';
import { VaultelApiService } from './VaultelApiService';

/** The file service's refusal by its status; 401 when the sign-in doesn't reach that far. */
export type AttachmentProblem = number;

const isConnected = () => currentStore.getState().networkReducer.isConnected === true;

/** Opens a file in the viewer; answers the problem when it can't. Without a network there is nothing to tell. */
export const openAttachment = async (fileId: string): Promise<AttachmentProblem | undefined> => {
  if (!(await ports.isValidToken())) return isConnected() ? HttpStatusCode.UNAUTHORIZED : undefined;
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

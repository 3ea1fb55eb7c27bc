import { VaultelApiService } from '../../alerts/shared/VaultelApiService';
import { showToast } from '../../components/toast/toasts';
import { globalBaseUrls } from '../../core/config/HostUrl';
import { RequestHeader } from '../../core/config/HttpStatusCode';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { WebViewConstants } from '../../core/config/WebViewConstants';
import { navigation } from '../../core/navigation/navigation';
import { getAuthorization } from '../../core/network/authorizationManager';
import { joinPath } from '../../core/network/joinPath';
import { dataOf } from '../../core/network/judgeReply';
import { logFault } from '../../core/utils/log';
import { sleep } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';
import { permissions } from '../../platform/device/permissions';
import { cookies } from '../../platform/storage/cookies';
import { files } from '../../platform/storage/files';
import type { DownloadRequest } from '../../platform/storage/files.types';

/** A page or a service may call a file what it likes; here it is one plain name, which may stand in an address. */
export const toFileName = (name: string): string => {
  const last = name.split(/[/\\]/).at(-1) ?? '';
  const plain = last.replace(/[\u0000-\u001f<>:"|?*[\]#%]/g, '_').trim();
  if (['', '.', '..'].includes(plain)) throw new Error('Not a file name');
  return plain;
};

/** Fetches a file and shows it. Ends when the person has closed it; a failure is told. */
const downloadFileToDevice = async (request: DownloadRequest): Promise<boolean> => {
  try {
    showToast('success', `${localeStrings.downloading} ${request.name}`);
    const path = await files.download(request);
    // What the person keeps for themselves stays in their own folder, which has another kind of address.
    await files.open(path).finally(() => !path.startsWith('content:') && files.close([path]));
    return true;
  } catch (error) {
    logFault('CONSOLE no file', error);
    showToast('error', localeStrings.genericErrorMessage);
    return false;
  }
};

const authorized = () => ({ [RequestHeader.AUTHORIZATION]: getAuthorization('jwtToken') ?? '' });

/** The archive of the console's reports, which belongs to the session of its page. */
export const handleFileDownload = async (url: string): Promise<void> => {
  if (!url.includes('downloader.do')) return;
  const { 'qarn-session': session } = await cookies.get(url);
  const headers: Record<string, string> = session ? { Cookie: `qarn-session=${session}` } : {};
  await downloadFileToDevice({ url, name: 'halvern.zip', headers, folder: 'open' });
};

/** The service of attachments stands beside the mobile service, or has its host to itself. */
const attachmentBase = (): string => {
  const [, host = '', path = ''] = /^(https?:\/\/[^/]+)(.*)$/.exec(globalBaseUrls.currentEnvironment) ?? [];
  return host + path.split('/').slice(0, -1).join('/');
};

/** Asks for what the folder of the downloads wants on older phones. */
export const isAvailableDownloadAndroidPermissions = async (): Promise<boolean> =>
  (await permissions.request('writeFiles')) === 'granted' &&
  (await permissions.request('readFiles')) === 'granted';

/** A file that the console offers. */
export const downloadAttachment = async (name: string, attachmentId: string): Promise<void> => {
  const plainName = toFileName(name);
  if (!(await isAvailableDownloadAndroidPermissions())) return;
  await downloadFileToDevice({
    url: attachmentBase() + joinPath('/actions/attachments', attachmentId),
    name: plainName,
    headers: authorized(),
    folder: 'downloads',
    description: `${localeStrings.downloading} ${plainName}`,
  });
};

/** The id of the file that a page of the console shows. */
export const protectedFileOf = (url: string): string | undefined => {
  const [page = ''] = url.split(/[?#]/);
  const id = page.includes(RelativePathUrl.vaultelViewFile) ? (page.split('/').at(-1) ?? '') : '';
  return /^[\w~.-]+$/.test(id) ? id : undefined;
};

const closingMs = 500;

/** A protected file of the console; when it is closed, its page shows again, unless the person has gone elsewhere. */
export const handleVaultelFile = async (id: string): Promise<void> => {
  const { currentScreen } = navigation;
  const name = dataOf(await VaultelApiService.getVaultelMetadataById(id))?.data?.name;
  if (!name) return showToast('error', localeStrings.genericErrorMessage);
  const url = globalBaseUrls.currentVaultelEnvironment + joinPath(RelativePathUrl.vaultelGetFile, id);
  const request = { url, name: toFileName(name), headers: authorized(), folder: 'open' } as const;
  if (!(await downloadFileToDevice(request))) return undefined;
  await sleep(closingMs);
  if (navigation.currentScreen !== currentScreen) return undefined;
  return navigation.navigateWebTab(
    WebViewConstants.WV_TAB_INCIDENT + joinPath(RelativePathUrl.vaultelViewFile, id),
  );
};

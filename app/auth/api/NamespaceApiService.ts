import { globalBaseUrls } from '../../core/config/HostUrl';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { client } from '../../core/network/client';
import { longestLookUpMs } from '../../core/network/HttpClient';
import { joinPath } from '../../core/network/joinPath';
import { nothing, type Read, text } from '../../core/utils/readers';
import { isRecord } from '../../core/utils/readRecord';

/** Without a name it is the usual brand. */
const readBrand: Read<string> = (body) => (isRecord(body) && text(body.brand)) || '';

/** A sign-in goes on without the logo of the brand. */
const logoMs = 4000;

const getNamespaceForEnv = (workspace: string, baseUrl: string) =>
  client(baseUrl, { timeoutMs: longestLookUpMs, token: null }).get(
    joinPath(RelativePathUrl.GetNamespace, workspace),
    nothing,
  );

/** Knows the workspaces of the organisations: a 200 says that there is one of that name. */
export const NamespaceApiService = {
  getNamespaceForEnv,
  getNamespace: (workspace: string) =>
    getNamespaceForEnv(workspace, globalBaseUrls.currentNamespaceEnvironment),
  getNamespaceHTTPS: (workspace: string) =>
    getNamespaceForEnv(workspace, globalBaseUrls.currentNamespaceEnvironment.replace('http://', 'https://')),
  getBranding: (workspace: string) =>
    client(globalBaseUrls.currentNamespaceEnvironment, { timeoutMs: logoMs, token: null }).get(
      joinPath(RelativePathUrl.GetBranding, workspace),
      readBrand,
    ),
};

import { globalBaseUrls } from '../../core/config/HostUrl';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { client } from '../../core/network/client';
import { joinPath } from '../../core/network/joinPath';

interface BrandingInfo {
  brand?: string;
}

const getNamespaceForEnv = (workspace: string, baseUrl: string) =>
  client(baseUrl).get(joinPath(RelativePathUrl.GetNamespace, workspace));

/** Knows the workspaces of the organisations: a 200 says that there is one of that name. */
export const NamespaceApiService = {
  getNamespaceForEnv,
  getNamespace: (workspace: string) =>
    getNamespaceForEnv(workspace, globalBaseUrls.currentNamespaceEnvironment),
  getNamespaceHTTPS: (workspace: string) =>
    getNamespaceForEnv(workspace, globalBaseUrls.currentNamespaceEnvironment.replace('http://', 'https://')),
  getBranding: (workspace: string) =>
    client(globalBaseUrls.currentNamespaceEnvironment).get<BrandingInfo>(
      joinPath(RelativePathUrl.GetBranding, workspace),
    ),
};

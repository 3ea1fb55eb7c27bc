import { globalBaseUrls } from '../../core/config/globalBaseUrls';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { joinPath } from '../../core/network/joinPath';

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

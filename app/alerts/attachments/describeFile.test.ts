import { globalBaseUrls } from '../../core/config/HostUrl';
import { describeFile } from './openAttachment';

beforeAll(() => {
  globalBaseUrls.currentVaultelEnvironment = 'https://files.test';
});

it.each([
  ['photo?v=2', 'photo.jpeg', 'https://files.test/api/Files/photo?v=2', 'jpeg'],
  ['abc?x=1', 'plan.docx', 'https://files.test/api/Files/abc/preview?x=1', 'pdf'],
  ['abc', 'report.PDF', 'https://files.test/api/Files/abc/preview', 'pdf'],
  ['../users/7', 'a.pdf', 'https://files.test/api/Files/..%2Fusers%2F7', 'pdf'],
  ['abc', 'README', 'https://files.test/api/Files/abc/preview', 'pdf'],
])('finds the file "%s" named %s at %s as %s', (fileId, name, filePath, fileType) => {
  expect(describeFile(fileId, name)).toEqual({ filePath, fileType });
});

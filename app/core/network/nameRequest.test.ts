import { RelativePathUrl } from '../config/RelativePathUrl';
import { fillPath, joinPath } from './joinPath';
import { nameRequest } from './nameRequest';

const { RIUsers, RIContacts, PortalApiPrefix, GetProfilePageInfo, GetAlertDetail, ReadNotification } =
  RelativePathUrl;

it.each([
  [GetAlertDetail, 'GetAlertDetail'],
  [joinPath(RelativePathUrl.Place, 'ann@acme.test'), 'Place'],
  [joinPath(RIUsers, 'u-7') + RIContacts, 'RIUsers RIContacts'],
  [fillPath(PortalApiPrefix, { portalId: 51 }) + GetProfilePageInfo, 'PortalApiPrefix GetProfilePageInfo'],
  [fillPath(ReadNotification, { notificationId: 'secret' }), 'ReadNotification'],
  ['https://files.test/secret?token=secret', ''],
])('%s is called "%s"', (path, name) => {
  expect(nameRequest(path)).toBe(name);
});

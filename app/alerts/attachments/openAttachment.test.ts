import { navigation } from '../../core/navigation/navigation';
import { fillPorts } from '../../core/ports';
import { openAttachment, VaultelApiService } from './openAttachment';

const ask = jest.spyOn(VaultelApiService, 'getVaultelMetadataById');
const open = jest.spyOn(navigation, 'navigate').mockImplementation(() => undefined);
const signIn = (isValid: boolean) => fillPorts({ isValidToken: () => Promise.resolve(isValid) });

beforeEach(() => jest.clearAllMocks());

it('opens a file under its name', async () => {
  signIn(true);
  ask.mockResolvedValue({ status: 200, data: { data: { name: 'photo.jpg' } } });
  expect(await openAttachment('photo?v=2')).toBeUndefined();
  expect(open).toHaveBeenCalledWith(
    'ViewView',
    expect.objectContaining({ title: 'photo.jpg', fileType: 'jpg' }),
  );
});

it.each([
  ['the service refuses the file', true, { status: 403 }, 403],
  ['the file is gone', true, { status: 404 }, 404],
  ['no reply comes', true, undefined, undefined],
  ['the sign-in is not good for files', false, { status: 200 }, 401],
])('opens nothing when %s', async (_name, isValid, reply, problem) => {
  signIn(isValid);
  ask.mockResolvedValue(reply);
  expect(await openAttachment('plan')).toBe(problem);
  expect(open).not.toHaveBeenCalled();
});

import { type App, startApp } from '../../../test/startApp';
import { loadNewAlerts } from '../shared/loadNewAlerts';
import { readShownAlert } from './readShownAlert';
import { loadAlertDetail } from './showAlert';

let app: App;

beforeEach(async () => {
  app = await startApp();
});

const text = expect.stringContaining('Meet at gate 4');
const path = '/richdetails/*';

it.each([
  ['is whole', {}, 'done', text],
  ['can be read though the service leaves out its text', { without: 'message' }, 'done', text],
  ['can be read though the service fails', { status: 503 }, 'failed', text],
  ['can be read though nobody answers', { drop: true }, 'failed', text],
  ['is gone when it was withdrawn', { status: 404 }, 'gone', undefined],
])('an alert %s', async (_name, reply, load, message) => {
  await app.dispatch(loadNewAlerts());
  await app.reply({ method: 'GET', path, ...reply });
  await app.dispatch(loadAlertDetail({ id: 'A7' }));
  const shown = readShownAlert(app.getState(), { id: 'A7' });
  expect([shown.load, shown.record?.message]).toEqual([load, message]);
});

it('shows what the notification says until there is more, and nothing of another alert', async () => {
  await app.reply({ method: 'GET', path, delayMs: 200 });
  const loading = app.dispatch(loadAlertDetail({ id: 'A7' }));
  const opened = { id: 'A7', message: 'Leave' };
  expect(readShownAlert(app.getState(), opened)).toEqual({ record: opened, load: 'running' });
  await loading;
  expect(readShownAlert(app.getState(), opened).record?.message).toEqual(text);
  expect(readShownAlert(app.getState(), { id: 'A8' }).record).toBeUndefined();
});

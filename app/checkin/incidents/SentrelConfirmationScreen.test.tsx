import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { render, screenNavigation } from '../../../test/render';
import { smokeReport as detail } from '../../../test/smokeReport';
import { type App, startApp } from '../../../test/startApp';
import { testProperties } from '../../components/styles/testProperties';
import { resumeSent } from '../../core/sent/resumeSent';
import { findDraft } from './keptDraft';
import { SentrelConfirmationScreen } from './SentrelConfirmationScreen';
import { SentrelNewIncidentScreen } from './SentrelNewIncidentScreen';

const show = (details = detail.details) =>
  render(
    <SentrelConfirmationScreen detail={{ ...detail, details }} photos={[]} navigation={screenNavigation} />,
  );

const arrived = 'You have successfully created a new Sentrel Incident!';

const listSent = async (app: App) =>
  (await app.requests('POST'))
    .filter(({ path, status }) => path === '/api/sentrels' && status === 200)
    .map(({ body }) => (body as typeof detail).details);

/** The service is busy, and the person has read that the report waits. */
const sendTooEarly = async (): Promise<App> => {
  const app = await startApp();
  await app.reply({ method: 'POST', path: '/api/sentrels', status: 503 });
  show();
  fireEvent.press(screen.getByText('SEND'));
  const told = () => app.getState().modalReducer.uiModalConfig;
  await waitFor(() => expect(told().title).toBe('Not sent'));
  told().listButtons?.at(-1)?.onPressButton?.();
  return app;
};

it('tells of a report that has arrived after all, and sends what was changed since', async () => {
  const app = await sendTooEarly();
  await app.dispatch(resumeSent());
  expect(await screen.findByText(arrived)).toBeOnTheScreen();
  screen.unmount();
  show('Fifth floor');
  fireEvent.press(screen.getByText('SEND'));
  expect(await screen.findByText(arrived)).toBeOnTheScreen();
  expect(await listSent(app)).toEqual(['Third floor', 'Fifth floor']);
});

it('lets the person go while the report waits', async () => {
  const app = await sendTooEarly();
  fireEvent.press(await screen.findByText('DONE'));
  expect(app.screens.at(-1)).toMatchObject({ screen: 'Dashboard' });
  await app.dispatch(resumeSent());
  expect(await listSent(app)).toEqual(['Third floor']);
});

it.each([
  ['what was added to a report since it went out', 'Third floor, room 12', 'Third floor, room 12'],
  ['nothing of a report that has arrived as it is', 'Third floor', undefined],
])('keeps %s', async (_case, details, kept) => {
  const app = await sendTooEarly();
  const { accountId } = app.getState().sentReducer;
  const draft = {
    detail: { ...detail, details, senderAddress: { latitude: 59, longitude: 10 } },
    photos: [],
  };
  phone.secrets.set('INCIDENT_DRAFT', JSON.stringify({ ...draft, accountId, keptAt: Date.now() }));
  await app.dispatch(resumeSent());
  expect(await listSent(app)).toEqual(['Third floor']);
  expect((await findDraft())?.detail.details).toBe(kept);
});

it('sends nothing any more of a report that was thrown away', async () => {
  const app = await sendTooEarly();
  screen.unmount();
  render(<SentrelNewIncidentScreen detail={detail} photos={[]} navigation={screenNavigation} />);
  fireEvent.press(screen.getByTestId(testProperties('btnSentrelNewIncidentBack').testID ?? ''));
  fireEvent.press(await screen.findByText('DISCARD'));
  await app.dispatch(resumeSent());
  expect(await listSent(app)).toEqual([]);
});

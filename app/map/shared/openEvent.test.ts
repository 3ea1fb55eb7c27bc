import { waitFor } from '@testing-library/react-native';

import { type App, startApp } from '../../../test/startApp';
import { setLoad } from '../../core/known/knownReducer';
import { authorizationManager } from '../../core/network/authorizationManager';
import {
  addDetailsRI,
  createEventRI,
  deleteEventRI,
  updateEventRI,
} from '../../risk-intelligence/shared/eventsRIReducer';
import { addSelectedCountry } from '../../risk-intelligence/shared/riskLineReducer';
import type { RIFeedEvent } from '../../risk-intelligence/types';
import { loadReportDetails } from '../events/loadReportDetails';
import { getFeedEventsSuccess, removeFeedEvents } from './eventFeedReducer';
import { findOpenEvent, openEvent } from './openEvent';

const open = ({ getState }: App) => findOpenEvent(getState());

it('tells of an event of the feed as it is now, and that it is over once it was withdrawn', async () => {
  const app = await startApp({ brand: 'ardenix' });
  const smell = { detailKey: 'gas', message: 'No danger', severity: 'low' };
  app.dispatch(getFeedEventsSuccess([smell]));
  app.dispatch(openEvent({ ...smell, list: 'feed' }));
  app.dispatch(getFeedEventsSuccess([{ ...smell, message: 'Leave at once', severity: 'emergency' }]));
  expect(open(app)).toMatchObject({ message: 'Leave at once', severity: 'emergency' });
  app.dispatch(removeFeedEvents(['gas']));
  expect(open(app)).not.toHaveProperty('expireTimeLocal');
  app.dispatch(setLoad('communityEvents', 'done'));
  expect(open(app)).toMatchObject({ message: 'Leave at once', expireTimeLocal: 1 });
});

it('takes the place of a searched country, whose reports would hide it', async () => {
  const app = await startApp({ person: 'sam' });
  app.dispatch(addSelectedCountry({ name: 'Mali', code: 'ml' }));
  app.dispatch(openEvent({ detailKey: 'e1', list: 'reports' }));
  expect(app.getState().riskLineReducer.selectedCountry).toBeNull();
  expect(open(app)).toMatchObject({ detailKey: 'e1' });
});

describe('a live event', () => {
  const live = (severity: string) => ({ id: 'e1', severity, location: { lat: 1, lon: 2 } });
  const details = { id: 'e1', description: 'No danger', sources: [] } as unknown as RIFeedEvent;
  const known = { method: 'GET', path: '/beacon/3/events/e1' };

  const start = async () => {
    const app = await startApp({ person: 'sam' });
    await authorizationManager.setToken('RIVO_TOKEN', 'rivo');
    app.dispatch(createEventRI(live('low')));
    app.dispatch(addDetailsRI(details));
    app.dispatch(openEvent({ ...details, list: 'reports' }));
    return app;
  };

  it('has its new level at once, and its new text as soon as the service has told it', async () => {
    const app = await start();
    app.dispatch(updateEventRI(live('extreme')));
    expect(open(app)).toMatchObject({ severity: 'extreme', sources: undefined });
    await app.reply({ ...known, body: { id: 'e1', severity: 'extreme', description: 'Leave at once' } });
    await app.dispatch(loadReportDetails('e1'));
    expect(open(app)).toMatchObject({ severity: 'extreme', description: 'Leave at once', sources: [] });
  });

  it('has no older text than its level when it changes while its details are on the way', async () => {
    const app = await start();
    const old = { id: 'e1', severity: 'low', description: 'No danger' };
    await app.reply({ ...known, body: old, delayMs: 500 });
    const loading = app.dispatch(loadReportDetails('e1'));
    await waitFor(async () => expect(await app.requests('/events/e1')).toHaveLength(1));
    app.dispatch(updateEventRI(live('extreme')));
    await app.reply({ ...known, body: { ...old, severity: 'extreme', description: 'Leave at once' } });
    await loading;
    expect(open(app)).toMatchObject({ severity: 'extreme', description: 'Leave at once' });
  });

  it('is over when nobody knows it any more, and not for want of an answer', async () => {
    const app = await start();
    app.dispatch(deleteEventRI({ id: 'e1' }));
    await app.reply({ ...known, drop: true });
    await app.dispatch(loadReportDetails('e1'));
    expect(open(app)).not.toHaveProperty('expireTimeLocal');
    await app.reply({ ...known, status: 404 });
    await app.dispatch(loadReportDetails('e1'));
    expect(open(app)).toMatchObject({ description: 'No danger', expireTimeLocal: 1 });
  });
});

import { waitFor } from '@testing-library/react-native';

import { openSent } from '../../test/openSent';
import { phone } from '../../test/phone';
import { startApp } from '../../test/startApp';
import { restoreSent } from '../core/sent/keepSent';
import { resumeSent } from '../core/sent/sent';
import { Time } from '../core/utils/dayjs';
import { files } from '../platform/storage/files';
import { getProfileRI } from '../risk-intelligence/shared/getProfileRI';

const rosa = { id: 'contact-2', name: 'Rosa Ortiz', phone: '+15550100142' };
const desk = { id: 'contact-3', name: 'Acme security desk', phone: '+15550100143' };

/** As the version before has written it down: the desk hadn't heard of the panic yet. */
const panic = {
  kind: 'panic',
  subject: 'safety',
  isUrgent: true,
  fate: 'refused',
  isOwed: true,
  isWaiting: true,
  content: { contacts: [rosa, desk] },
  parts: [
    { what: 'NOT SAFE, NEED ASSISTANCE', fate: 'taken', isWaiting: false },
    { what: 'Rosa Ortiz', fate: 'taken', isWaiting: false },
    { what: 'Acme security desk', fate: 'refused', isWaiting: true },
  ],
};
/** Closed before it went out. */
const call = { ...panic, fate: 'underWay', isOwed: undefined, parts: undefined, content: { contacts: [] } };
const place = { kind: 'panicPlace', subject: 'panicPlace', isWaiting: false, fate: 'underWay', content: {} };
const hiding = { kind: 'ghosting', fate: 'unknown', isOwed: true, isRead: true, content: true };
const photo = {
  kind: 'photo',
  fate: 'refused',
  isOwed: true,
  files: ['/a.jpg'],
  content: { path: '/a.jpg', incidentId: 'i-1', index: 0 },
};
const detail = { id: 'draft-1', title: 'Smoke', sentrelAddress: [10.7, 59.9], sentrelAddressInfo: 'Oslo' };
const report = {
  kind: 'report',
  fate: 'refused',
  isOwed: true,
  isRead: true,
  content: { detail, photos: [] },
};

it.each([
  ['reports the place of a panic', [place, call], 0, 'POST /beacon/1/locations/ri-p-sam'],
  ['tells the contact who has not heard of a panic', [panic], 0, 'POST /beacon/1/emergencies/%2B15550100143'],
  ['hides the person', [hiding], 72 * Time.hour, 'PUT /beacon/1/users/_myself'],
  ['sends a report', [report], 72 * Time.hour, 'POST /api/sentrels'],
  ['sends a photo', [photo], 72 * Time.hour, 'POST /a.jpg'],
])('after the update the phone %s', async (deed, left, ageMs, request) => {
  const done: string[] = [];
  jest.spyOn(files, 'keep').mockResolvedValue();
  jest.spyOn(files, 'close').mockResolvedValue();
  jest.spyOn(files, 'find').mockImplementation((path) => Promise.resolve(path));
  jest.spyOn(files, 'upload').mockImplementation(({ path }) => {
    done.push(`POST ${path}`);
    return Promise.resolve({ status: 200, data: '' });
  });
  const app = await startApp({ person: 'sam' });
  await app.dispatch(getProfileRI());
  const { accountId } = app.getState().sentReducer;
  const sentAt = Date.now() - ageMs;
  const facts = { accountId, sentAt, triedSince: sentAt, what: 'It' };
  const stored = left.map((sent) => ({
    id: `${sent.kind} ${deed}`,
    subject: sent.kind,
    ...facts,
    ...sent,
  }));
  phone.secrets.set('SENT', JSON.stringify(stored));
  await app.dispatch(restoreSent());
  app.dispatch(openSent(accountId));
  void app.dispatch(resumeSent());
  await waitFor(async () => {
    const requests = (await app.requests()).map(({ method, path }) => `${method} ${path}`);
    expect([...requests, ...done]).toContain(request);
  });
  // Who knows of the panic gets no second message.
  expect(await app.requests('/emergencies/%2B15550100142')).toEqual([]);
});

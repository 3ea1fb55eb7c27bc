import { phone, recordEvent } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { toasts } from '../../components/toast/toasts';
import { addToCalendar } from './keepTripPart';

const entry = {
  title: 'Hotel Eleven Elms',
  startDate: new Date('2027-01-05T14:00:00Z'),
  endDate: new Date('2027-01-07T10:00:00Z'),
  location: '211 West 54th Street, New York, United States',
};
const saved = () => phone.events.filter(({ kind }) => kind === 'calendar');

describe('a part of a trip', () => {
  it("goes into the person's own calendar, however often they press", async () => {
    const app = await startApp();
    await app.dispatch(addToCalendar(entry));
    await app.dispatch(addToCalendar(entry));
    expect(saved()).toMatchObject([{ data: { ...entry, calendarId: 'own' } }]);
    expect(app.getState().modalReducer.uiTempModalConfig.title).toBe('Added to Calendar');
  });

  it('goes there once on a phone that writes dates with digits of its own', async () => {
    const app = await startApp();
    recordEvent('calendar', entry.title, { ...entry, startDate: '٢٠٢٧-٠١-٠٥T١٤:٠٠:٠٠.٠٠٠Z' });
    await app.dispatch(addToCalendar(entry));
    expect(saved()).toHaveLength(1);
  });

  it('leads to the settings where the person has forbidden the calendar', async () => {
    const app = await startApp();
    phone.permissions.calendar = 'blocked';
    await app.dispatch(addToCalendar(entry));
    const { title, listButtons } = app.getState().modalReducer.uiModalConfig;
    expect(title).toBe('Calendar access must be enabled');
    listButtons?.at(-1)?.onPressButton?.();
    expect(saved()).toEqual([]);
    expect(phone.events).toMatchObject([{ kind: 'settings' }]);
  });

  it('says so when nothing was saved', async () => {
    const app = await startApp();
    phone.hasCalendar = false;
    await app.dispatch(addToCalendar(entry));
    expect(toasts.current.get()).toMatchObject({ type: 'error' });
  });
});

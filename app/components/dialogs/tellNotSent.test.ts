import { startApp } from '../../../test/startApp';
import { authorizationManager } from '../../core/network/authorizationManager';
import { tellNotSent } from './tellNotSent';

it('tells two failures in one dialog, and tries both again; the next person hears of none', async () => {
  const app = await startApp();
  const dialog = () => app.getState().modalReducer.uiModalConfig;
  const retries: string[] = [];
  const fail = (what: string, session = authorizationManager.sessionNumber) =>
    app.dispatch(
      tellNotSent({ sendings: [{ what, outcome: 'refused' }], session, retry: () => retries.push(what) }),
    );
  fail('Safe');
  fail('On the way');
  expect(dialog().description2).toBe('✗ Safe\n✗ On the way');
  dialog().listButtons?.[0]?.onPressButton?.();
  expect(retries).toEqual(['Safe', 'On the way']);
  fail('Call me');
  expect(dialog().description2).toBe('Call me');

  dialog().listButtons?.[1]?.onPressButton?.();
  const { sessionNumber } = authorizationManager;
  await authorizationManager.clearAll();
  fail('Safe', sessionNumber);
  expect(app.getState().modalReducer.shouldUIModalBeShown).toBe(false);
});

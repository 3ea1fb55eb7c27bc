import { render } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { LoginLoader } from './LoginLoader';

it.each([
  ['halvern', null, 'WorkSpace'],
  ['ardenix', null, 'ArdenixWebChannel'],
  ['farovia', null, 'InvitationCode'],
  ['halvern', undefined, 'Dashboard'],
] as const)('%s begins for %s at %s', async (brand, person, screen) => {
  const app = await startApp({ brand, person });
  render(<LoginLoader />);
  expect(app.screens).toMatchObject([{ screen }]);
});

import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { render } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { checkinScreens } from '../feature';
import type { SentrelSuccessMessage as Message } from './SentrelSuccessMessage';

it('opens by the name of its route, and leads to the next report', async () => {
  const app = await startApp();
  const Screen = (await checkinScreens.SentrelSuccessMessage.load?.()) as unknown as typeof Message;
  render(<Screen sentrelTitle="Smoke in the hall" sentrelDate="2023-11-14T22:13:00Z" />);
  expect(screen.getByText('Smoke in the hall')).toBeTruthy();
  fireEvent.press(screen.getByText('CREATE NEW INCIDENT'));
  await waitFor(() => expect(app.screens.at(-1)).toMatchObject({ screen: 'Sentrel' }));
});

/*
 * Checks the way of a phone number from the stored alert through the rendered card to the dial
 * event that the test phone records.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { render } from '../../../test/render';
import { joinFeatures } from '../../start/joinFeatures';
import { loadAlertDetailSuccess } from '../shared/alertDetailReducer';
import { MessageAndResponseCard } from './MessageAndResponseCard';

it.each([
  ['Need help? Call +971 501 234567 now.', '+971\u00a0501\u00a0234567', 'tel://+971501234567'],
  ['اتصل +1 555-010-0100 الآن', '\u2068+1\u00a0555-010-0100\u2069', 'tel://+15550100100'],
])('dials the whole number that is written in "%s"', async (message, shown, address) => {
  joinFeatures().dispatch(loadAlertDetailSuccess({ data: { id: 'A7', message } }));
  render(<MessageAndResponseCard />);
  // The number becomes a part of its own only after an asynchronous search, so the query has to
  // wait for it.
  fireEvent.press(await screen.findByText(shown));
  expect(phone.events).toEqual([{ kind: 'dial', detail: address }]);
});

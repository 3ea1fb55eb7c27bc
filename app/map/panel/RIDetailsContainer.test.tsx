import { screen } from '@testing-library/react-native';

import { render } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { localeStrings } from '../../localization/localeStrings';
import type { EventSelection } from '../types';
import { RIDetailsContainer } from './RIDetailsContainer';

it('keeps the sources of an event readable until those of its newer report have come', async () => {
  await startApp({ person: 'sam' });
  const fire: EventSelection = { id: 'fire', detailKey: 'fire', list: 'reports' };
  const sources = [{ id: 's', name: 'City news' }];
  const card = { isShowHandle: true, onClose: jest.fn() };
  const { rerender } = render(<RIDetailsContainer {...card} eventDetails={{ ...fire, sources }} />);
  const link = () => screen.queryByText(localeStrings.seeSourceText);
  rerender(<RIDetailsContainer {...card} eventDetails={fire} />);
  expect(link()).toBeOnTheScreen();
  rerender(<RIDetailsContainer {...card} eventDetails={{ ...fire, id: 'flood' }} />);
  expect(link()).toBeNull();
});

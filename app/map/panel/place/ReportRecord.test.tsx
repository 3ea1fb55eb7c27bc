import { screen } from '@testing-library/react-native';

import { render } from '../../../../test/render';
import { joinFeatures } from '../../../start/joinFeatures';
import { ReportRecord } from './ReportRecord';

const textOf = ({ props }: { props: object }) => [(props as { children?: unknown }).children].flat().join('');

it('shows what a report says under the words of its fields, and nothing of what it leaves open', () => {
  joinFeatures();
  const report = {
    testing: { minimum_age: 0, test_validity: { hours: 72 }, rules: 'https://a.test; https://b.test' },
    tracing_app: { text: '<p>It warns you</p>', need_app: 'No', ios_urls: ['https://c.test'] },
    areas_on_lockdown: { text: null, last_update: null },
  };
  render(<ReportRecord title="Travel" source={report} />);
  const testing = ['Testing', 'Test validity', 'Hours', '72', 'Rules', 'https://a.test', 'https://b.test'];
  const tracing = ['Tracing App', 'It warns you', 'Need App', 'No', 'IOS Url', 'https://c.test'];
  expect(screen.getAllByText(/./).map(textOf)).toEqual(['TRAVEL', ...testing, ...tracing]);
});

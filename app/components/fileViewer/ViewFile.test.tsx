import { fireEvent, screen } from '@testing-library/react-native';
import { act } from 'react';
import Document from 'react-native-pdf';

import { phone } from '../../../test/phone';
import { render, screenNavigation } from '../../../test/render';
import { screenTracking } from '../../core/navigation/screenTracking';
import { joinFeatures } from '../../start/joinFeatures';
import { testProperties } from '../styles/testProperties';
import { ViewFile } from './ViewFile';

beforeAll(() => joinFeatures());

const byId = (id: string) => screen.queryByTestId(testProperties(id).testID ?? '');
const open = (fileType: string, title?: string) =>
  render(
    <ViewFile
      navigation={screenNavigation}
      title={title}
      fileType={fileType}
      filePath="https://files.test/1"
      headers={{ Authorization: 'Bearer a' }}
    />,
  );

test.each([
  ['pdf', 'PDFViewer'],
  ['jpg', 'ImageViewer'],
  ['jpeg', 'ImageViewer'],
  ['png', 'ImageViewer'],
])('a %s file opens the %s with the headers', (type, viewer) => {
  open(type);
  expect(byId(viewer)).toBeOnTheScreen();
  expect(screen.getByText('ViewFile')).toBeOnTheScreen();
  expect(JSON.stringify(screen.toJSON())).toContain('"headers":{"Authorization":"Bearer a"}');
});

test.each([
  ['AlertDetail', 'ViewView', []],
  ['AlertDetail', 'Offline', []],
  ['Settings', 'ViewView', ['https://example.test/']],
])('of a document opened from %s, links lead to %j', async (opener, last, opened) => {
  screenTracking.setPreviousScreenName(opener, null);
  screenTracking.setCurrentScreenName('ViewView', null);
  open('pdf');
  // The network was lost for a moment.
  if (last === 'Offline') screenTracking.setPreviousScreenName(last, null);
  await act(async () => fireEvent(screen.UNSAFE_getByType(Document), 'pressLink', 'https://example.test/'));
  expect(phone.events.map(({ detail }) => detail)).toEqual(opened);
});

test('a file that hangs says so, and can be asked for again', () => {
  jest.useFakeTimers();
  open('jpg');
  act(() => jest.advanceTimersByTime(20_000));
  fireEvent.press(screen.getByText('TRY AGAIN'));
  expect(screen.queryByText('TRY AGAIN')).toBeNull();
});

test('a document that does not come says so, leaves no file behind, and can be loaded again', () => {
  open('pdf', 'plan.pdf');
  const document = screen.UNSAFE_getByType(Document);
  const { cacheFileName } = document.props.source;
  phone.removedFiles = [];
  fireEvent(document, 'error', new Error('not a PDF'));
  expect(screen.UNSAFE_queryByType(Document)).toBeNull();
  expect(screen.getByText('plan.pdf')).toBeOnTheScreen();
  expect(phone.removedFiles).toEqual([`/cache/${cacheFileName}`]);
  fireEvent.press(screen.getByText('TRY AGAIN'));
  expect(screen.UNSAFE_getByType(Document)).toBeTruthy();
});

import { fireEvent, screen } from '@testing-library/react-native';
import { act } from 'react';
import Document from 'react-native-pdf';

import { phone } from '../../../test/phone';
import { render, screenNavigation } from '../../../test/render';
import { joinFeatures } from '../../start/joinFeatures';
import { testProperties } from '../styles/testProperties';
import { ViewFile } from './ViewFile';

beforeAll(() => joinFeatures());

const byId = (id: string) => screen.queryByTestId(testProperties(id).testID ?? '');
const ofSender = { Authorization: 'Bearer a' };
const open = (fileType: string, title?: string, headers: typeof ofSender | null = ofSender) =>
  render(
    <ViewFile
      navigation={screenNavigation}
      title={title}
      fileType={fileType}
      filePath="https://files.test/1"
      headers={headers ?? undefined}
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
  expect(byId('btnNavBackButton')).toContainElement(byId('btnNavBackButtonBack'));
  expect(JSON.stringify(screen.toJSON())).toContain('"headers":{"Authorization":"Bearer a"}');
});

test.each([
  ['a sender', ofSender, 'https://example.test/', []],
  ['the application', null, 'https://example.test/', ['https://example.test/']],
  ['the application', null, 'tel:911', []],
])('a document of %s leads to web pages at most', async (_name, headers, link, opened) => {
  open('pdf', '', headers);
  await act(async () => fireEvent(screen.UNSAFE_getByType(Document), 'pressLink', link));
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

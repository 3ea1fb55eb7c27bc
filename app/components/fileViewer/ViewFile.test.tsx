import { fireEvent, screen } from '@testing-library/react-native';
import { Directory, Paths } from 'expo-file-system';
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
  const asked = JSON.stringify([phone.downloads, screen.toJSON()]);
  expect(asked).toContain('"headers":{"Authorization":"Bearer a"}');
});

const toPdf = () => screen.UNSAFE_queryByType(Document);
const end = (index: number, status?: number) => act(async () => phone.downloads[index]?.end(status));
const shownFiles = () => new Directory(Paths.cache, 'open').list().map(({ name }) => name);
const nameOfShown = () => toPdf()?.props.source.uri.split('/').at(-1);

test.each([
  ['a sender', ofSender, 'https://example.test/', []],
  ['the application', null, 'https://example.test/', ['https://example.test/']],
  ['the application', null, 'tel:911', []],
])('a document of %s leads to web pages at most', async (_name, headers, link, opened) => {
  open('pdf', '', headers);
  await end(0);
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

test('a document that does not come says so, leaves no file behind, and can be loaded again', async () => {
  open('pdf', 'plan.pdf');
  await end(0, 404);
  expect(toPdf()).toBeNull();
  expect(screen.getByText('plan.pdf')).toBeOnTheScreen();
  expect(shownFiles()).toEqual([]);
  fireEvent.press(screen.getByText('TRY AGAIN'));
  await end(1);
  expect(shownFiles()).toEqual([nameOfShown()]);

  fireEvent(screen.UNSAFE_getByType(Document), 'error', new Error('not a PDF'));
  expect(toPdf()).toBeNull();
  expect(shownFiles()).toEqual([]);
});

test('a slow document shows, though it was asked for again meanwhile', async () => {
  jest.useFakeTimers();
  open('pdf');
  act(() => jest.advanceTimersByTime(20_000));
  fireEvent.press(screen.getByText('TRY AGAIN'));
  await end(1);
  expect(toPdf()).toBeOnTheScreen();
  expect(shownFiles()).toEqual([nameOfShown()]);
  screen.unmount();
  expect(shownFiles()).toEqual([]);
});

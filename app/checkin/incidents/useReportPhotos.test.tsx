import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { remember, ScreenMemory } from '../../core/navigation/screenMemory';
import { pictures } from '../../platform/device/pictures';
import type { Picture } from '../../platform/device/pictures.types';
import { useReportPhotos } from './useReportPhotos';

const photo: Picture = { uri: 'file:///smoke.jpg', width: 4, height: 3, mimeType: 'image/jpeg' };

it.each(['before', 'after'])('has photos that came %s the return from an alert', async (moment) => {
  const kept = new Map<string, unknown>();
  const open = () => {
    const memory = remember(kept);
    const wrapper = ({ children }: PropsWithChildren) => (
      <ScreenMemory value={memory}>{children}</ScreenMemory>
    );
    return renderHook(() => useReportPhotos({}), { wrapper });
  };
  let arrive: (photos: Picture[]) => void = () => undefined;
  jest.spyOn(pictures, 'choosePhotos').mockReturnValue(new Promise((resolve) => (arrive = resolve)));
  const covered = open();
  act(() => void covered.result.current.add('choosePhotos'));
  covered.unmount();
  if (moment === 'before') await act(() => Promise.resolve(arrive([photo])));
  const { result } = open();
  arrive([photo]);
  await waitFor(() => expect(result.current.photos).toEqual([photo]));
});

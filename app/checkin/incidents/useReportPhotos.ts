import { useEffect, useEffectEvent, useState } from 'react';

import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { showToast } from '../../components/toast/toasts';
import { Constants } from '../../core/config/Constants';
import { Time } from '../../core/utils/dayjs';
import { localeStrings } from '../../localization/localeStrings';
import { permissions } from '../../platform/device/permissions';
import { pictures } from '../../platform/device/pictures';
import type { Picture, Pictures } from '../../platform/device/pictures.types';
import { closePhotos } from './keptDraft';
import type { PhotoPermission } from './PhotosRefusedDialog';

/** Bytes: larger photos are encoded again. */
const maximumSize = 24 * 1024 * 1024;
const { MAXIMUM_SENTREL_PHOTOS } = Constants;

interface Given {
  photos?: Picture[];
  /** The last run of the application has ended over a photo: it may be there by now. */
  isAddingPhoto?: boolean;
}

/** The photos of a report, the newest first. */
export const useReportPhotos = ({ photos: given = [], isAddingPhoto }: Given) => {
  const [photos, setPhotos] = useState(given);
  const [refused, setRefused] = useState<PhotoPermission>();
  const room = MAXIMUM_SENTREL_PHOTOS - photos.length;

  const explain = async (source: keyof Pictures): Promise<void> => {
    const permission = source === 'takePhoto' ? 'camera' : 'photoLibrary';
    if ((await permissions.check(permission)) !== 'granted') setRefused(permission);
    else showToast('error', localeStrings.genericErrorMessage);
  };
  const [add, isAdding] = useSingleRun(async (source: keyof Pictures): Promise<void> => {
    try {
      const chosen = await pictures[source]({ maximumSize, maximumCount: room });
      // Some phones let the person choose more than there is room for.
      setPhotos((current) => [...chosen.slice(0, MAXIMUM_SENTREL_PHOTOS - current.length), ...current]);
    } catch {
      await explain(source);
    }
  });
  const takeUp = useEffectEvent(() => void (isAddingPhoto && add('takeUpPhotos')));
  useEffect(() => takeUp(), []);
  const [remove] = useSingleRun((index: number): void => {
    const [removed] = photos.slice(index, index + 1);
    setPhotos((current) => current.filter((photo) => photo !== removed));
    if (removed) void closePhotos([removed]);
  }, Time.second / 2);
  return {
    photos,
    hasRoom: room > 0,
    add,
    isAdding,
    remove,
    refused,
    forgetRefusal: () => setRefused(undefined),
  };
};

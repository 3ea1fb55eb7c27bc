import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react';

import { showToast } from '../../components/toast/toasts';
import { useLateReturn } from '../../core/known/useLoaded';
import { appStateManager } from '../../core/lifecycle/appStateManager';
import { devicePermissionManager } from '../../core/location/devicePermissionManager';
import { LocationService } from '../../core/location/LocationService';
import type { LngLat } from '../../core/utils/geodesy';
import { useObservable } from '../../core/utils/observable';
import { useHasPassed } from '../../core/utils/useHasPassed';
import { localeStrings } from '../../localization/localeStrings';
import { mapManager } from '../../map/shared/mapManager';
import type { CameraHandle } from '../../platform/views/MapView.types';
import { placeZoom } from '../../platform/views/placeZoom';
import {
  isFormerPlace,
  type PickOutcome,
  pickState,
  type Purpose,
  setLocationByAddress,
  setLocationByCoords,
  setLocationByDevice,
} from './pickPlace';

export const pinZoom = placeZoom(13);
const flightMs = 2000;
const searchPauseMs = 2000;
/** After this time without a position, people may place the pin themselves. */
const patienceMs = 4000;

const useMapManager = <Value>(read: () => Value): Value => useSyncExternalStore(mapManager.subscribe, read);

/** Whether the phone may be located; nothing until that is known. Looks again when the person comes back. */
const useLocationAllowed = (): boolean | undefined => {
  const [isAllowed, setIsAllowed] = useState<boolean | undefined>(
    devicePermissionManager.isLocationAllowed || undefined,
  );
  useEffect(() => {
    const look = (): void => setIsAllowed(devicePermissionManager.isLocationAllowed);
    if (!devicePermissionManager.isLocationAllowed)
      void devicePermissionManager.rereadLocationAllowed().then(look, look);
    appStateManager.addAppStateListener(look);
    return () => appStateManager.removeAppStateListener(look);
  }, []);
  return isAllowed;
};

/** A receiver that starts cold takes its time. Until it knows, the person can pick a place by themselves. */
const useLateStart = (isMissing: boolean, start: () => Promise<unknown>): void => {
  const goOn = useEffectEvent(() => void start());
  useEffect(() => {
    if (!isMissing) return undefined;
    let isCurrent = true;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const look = async (): Promise<void> => {
      const { success } = await LocationService.getPosition();
      if (!isCurrent) return;
      if (success) goOn();
      else timer = setTimeout(() => void look(), searchPauseMs);
    };
    timer = setTimeout(() => void look(), searchPauseMs);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [isMissing]);
};

/** The place that was picked before stays on the map. */
const tellFailure = (outcome: PickOutcome): void => {
  if (outcome === 'failed') showToast('error', localeStrings.genericErrorMessage);
};

/**
 * The one way of picking a place: by a long press on the map, by the search, or where the phone is. The place itself
 * stands in `mapManager`, for the screens that come after. A known address can't be picked anew.
 */
export const usePlacePicking = (knownAddress?: string, purpose?: Purpose) => {
  const { step, point } = useObservable(pickState);
  const picked = useMapManager(() => mapManager.position);
  const position = point ?? picked;
  const address = useMapManager(() => mapManager.address);
  const searchText = useMapManager(() => mapManager.searchLocationString);
  const isAllowed = useLocationAllowed();
  const [isPhoneFound, setIsPhoneFound] = useState(false);
  const camera = useRef<CameraHandle | null>(null);

  const lookAt = (center = mapManager.position): void => {
    if (center) camera.current?.flyTo({ center, zoom: pinZoom, durationMs: flightMs });
  };
  const start = async (): Promise<void> => {
    const outcome = await (knownAddress
      ? setLocationByAddress(knownAddress)
      : setLocationByDevice(() => setIsPhoneFound(true), purpose));
    // Without a place there is no map, and the failure stands in its stead.
    if (mapManager.position) tellFailure(outcome);
  };
  const setUp = useEffectEvent(() => {
    if (isAllowed && (knownAddress || !mapManager.position || isFormerPlace())) void start();
  });
  useEffect(() => setUp(), [isAllowed, knownAddress]);
  useLateReturn(() => !knownAddress && isFormerPlace() && start());
  const isPhoneLost = useHasPassed(patienceMs) && !isPhoneFound && !position && !knownAddress;
  useLateStart(isPhoneLost && step === 'notFound', start);

  return {
    position,
    address: point ? '' : address,
    searchText,
    isAllowed,
    isLookingUp: step === 'lookingUp',
    hasFailed: step === 'failed',
    isPhoneLost,
    start,
    keepCamera: (handle: CameraHandle | null): void => {
      camera.current = handle;
    },
    onLongPress: async (pressed: LngLat): Promise<void> => {
      if (!knownAddress) {
        const outcome = await setLocationByCoords(pressed, purpose);
        tellFailure(outcome);
        // The search names the place that was there before.
        if (outcome === 'picked') mapManager.setSearchLocationString('');
      }
      lookAt();
    },
    focusToCurrentLocation: async (): Promise<void> => {
      const onFound = (found: LngLat): void => {
        mapManager.setSearchLocationString('');
        lookAt(found);
      };
      tellFailure(await setLocationByDevice(onFound, purpose));
      // The new place on the map has ended the flight halfway, far above the ground.
      lookAt();
    },
  };
};

export type PlacePicking = ReturnType<typeof usePlacePicking>;

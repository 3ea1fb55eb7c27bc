import type { UserDetails } from '../../auth/types';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { CheckInApiService } from './CheckInApiService';

/** The person's profile; nothing without an answer that holds one. */
export const getUserProfile = async (): Promise<UserDetails | undefined> => {
  const reply = await CheckInApiService.getUserProfile();
  return reply?.status === HttpStatusCode.SUCCESS ? reply.data : undefined;
};

export interface GeocodedPlace {
  lat: number;
  lng: number;
  formattedAddress?: string;
}

export const geoManager = {
  /** Where an address lies, by the place service's first suggestion; null when it finds none. */
  geocodeAddress: async (address: string): Promise<GeocodedPlace | null> => {
    if (!address) throw new Error('address is null');
    const suggestions = (await CheckInApiService.placeAutoComplete({ input: address }))?.data;
    const id = suggestions?.[0]?.id;
    const place = id ? (await CheckInApiService.getPlace(id))?.data : undefined;
    return place?.location ? { ...place.location, formattedAddress: place.formattedAddress } : null;
  },
};

import { localeStrings } from '../../localization/localeStrings';
import type { AccommodationUISegment, HotelSegment } from '../types';
import { noErrors } from './noErrors';
import { readDateTime } from './readDateTime';

/** A stay of the portal for the editor; without one an empty stay. */
export const getAccommodationSegment = (segment: HotelSegment = {}): Omit<AccommodationUISegment, 'id'> => {
  const checkIn = readDateTime(segment.startDateTimeUTC);
  const checkOut = readDateTime(segment.stopDateTimeUTC);
  return {
    expanderLabel: segment.hotelName || localeStrings.defaultAccommodationTitle,
    accommodationName: segment.hotelName ?? '',
    confirmationNumber: '',
    checkInDate: checkIn,
    checkInTime: checkIn,
    checkOutDate: checkOut,
    checkOutTime: checkOut,
    phoneNumber: segment.phone ?? '',
    address: segment.address ?? '',
    shouldCollapse: false,
    errors: noErrors(
      'accommodationName',
      'confirmationNumber',
      'checkInDate',
      'checkInTime',
      'checkOutDate',
      'checkOutTime',
      'phoneNumber',
      'address',
    ),
  };
};

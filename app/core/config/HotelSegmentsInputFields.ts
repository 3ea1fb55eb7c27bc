export const HotelSegmentsInputFields = Object.freeze({
  accommodationName: 'accommodationName',
  confirmationNumber: 'confirmationNumber',
  checkInDate: 'checkInDate',
  checkOutDate: 'checkOutDate',
  checkInTime: 'checkInTime',
  checkOutTime: 'checkOutTime',
  phoneNumber: 'phoneNumber',
  address: 'address',
} as const);
export type HotelSegmentsInputFields =
  (typeof HotelSegmentsInputFields)[keyof typeof HotelSegmentsInputFields];

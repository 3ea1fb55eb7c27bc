export interface ProfileAddress {
  address1?: string;
  city?: string;
  state?: string;
  zipcode?: string;
  country?: string;
  isCheckInAddress?: boolean;
}

export const getFullAddress = ({ address1, city, state, zipcode, country }: ProfileAddress): string =>
  [address1, city, state, zipcode, country]
    .filter((field) => Boolean(field))
    .map((field) => field?.trim())
    .join(', ');

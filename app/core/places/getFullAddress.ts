export interface PostalAddress {
  address1?: string;
  city?: string;
  state?: string;
  zipcode?: string;
  country?: string;
}

/** An address in one line, without the parts that are missing. */
export const getFullAddress = ({ address1, city, state, zipcode, country }: PostalAddress): string =>
  [address1, city, state, zipcode, country]
    .filter((field) => Boolean(field))
    .map((field) => field?.trim())
    .join(', ');

import type { UserDetails } from '../../auth/types';

const longestName = 23;

const initial = (name: string): string => `${Array.from(name)[0]}.`;

/** Both names on the card; of two that don't fit, the long one shrinks to its first letter. */
export const fullName = ({ firstName, lastName }: Pick<UserDetails, 'firstName' | 'lastName'>): string => {
  if (!firstName || !lastName) return firstName || lastName || '';
  if (firstName.length > longestName) return `${initial(firstName)} ${lastName}`;
  if (lastName.length > longestName) return `${firstName} ${initial(lastName)}`;
  return `${firstName} ${lastName}`;
};

import type { Person } from '../services/store/types';

/** Somebody who uses the phone. */
export interface User {
  person: Person;
  /** One for each organisation, in the order in which the phone offers them. */
  accounts: string[];
  /** Sends alerts, has SOS timers, and signs in on the console's page. */
  isSender: boolean;
}

const password = 'Password1!';

const describe = (name: string, number: number): Person => ({
  id: `p-${name.toLowerCase()}`,
  firstName: name,
  lastName: 'Lee',
  email: `${name.toLowerCase()}@acme.test`,
  phone: `+1555010010${number}`,
  username: name.toLowerCase(),
  password,
});

export const users = {
  ann: { person: describe('Ann', 1), accounts: ['ann'], isSender: false },
  ben: { person: describe('Ben', 2), accounts: ['ben'], isSender: false },
  /** The same in three organisations. */
  kim: { person: describe('Kim', 3), accounts: ['kim-1', 'kim-2', 'kim-3'], isSender: false },
  sam: { person: describe('Sam', 4), accounts: ['sam'], isSender: true },
} satisfies Record<string, User>;

export const people = Object.values(users).map(({ person }) => person);

export const accounts = Object.values(users).flatMap(({ person, isSender, ...user }) =>
  user.accounts.map((id) => ({
    id,
    personId: person.id,
    organization: `Office ${id}`,
    workspace: 'acme',
    isSender,
  })),
);

import type { Account, Person } from '../store/types';

const everyFeature = 131071;
const password = 'Password1!';

export const people: Person[] = [
  {
    id: 'p-ann',
    firstName: 'Ann',
    lastName: 'Lee',
    email: 'ann@acme.test',
    phone: '+15550100101',
    // Protected files want more than a code.
    username: 'ann',
    password,
  },
  {
    id: 'p-sam',
    firstName: 'Sam',
    lastName: 'Ortiz',
    email: 'sam@acme.test',
    phone: '+15550100102',
    username: 'sam',
    password,
  },
  { id: 'p-kim', firstName: 'Kim', lastName: 'Park', email: 'kim@globex.test', phone: '+15550100103' },
  { id: 'p-tom', firstName: 'Tom', lastName: 'Brandt', email: 'tom@initech.test', phone: '+442079460104' },
  {
    id: 'p-mia',
    firstName: 'Mia',
    lastName: 'Berg',
    email: 'mia@ardenix.test',
    phone: '+15550100105',
    username: 'mia',
    password,
  },
  {
    id: 'p-leo',
    firstName: 'Leo',
    lastName: 'Duarte',
    email: 'leo@farovia.test',
    phone: '+15550100106',
    username: 'leo',
    password,
  },
];

type AccountFacts = Pick<Account, 'id' | 'personId' | 'organization' | 'workspace'> & Partial<Account>;

export const makeAccount = (facts: AccountFacts): Account => ({
  regions: ['Prod'],
  features: everyFeature,
  isSender: false,
  addresses: [],
  ...facts,
});

export const accounts: Account[] = [
  makeAccount({ id: 'c-17', personId: 'p-ann', organization: 'Acme', workspace: 'acme' }),
  makeAccount({ id: 'c-18', personId: 'p-sam', organization: 'Acme', workspace: 'acme', isSender: true }),
  ...[
    { id: 'c-21', organization: 'Plant 10', workspace: 'globex' },
    { id: 'c-22', organization: 'Plant 2', workspace: 'globex' },
    { id: 'c-23', organization: 'acme', workspace: 'acme' },
  ].map((facts) => makeAccount({ ...facts, personId: 'p-kim', regions: ['Prod', 'ProdEU'] })),
  makeAccount({
    id: 'c-31',
    personId: 'p-tom',
    organization: 'Initech',
    workspace: 'initech',
    regions: ['ProdEU'],
  }),
  makeAccount({ id: 'c-41', personId: 'p-mia', organization: 'Ardenix', workspace: 'ardenix' }),
  makeAccount({
    id: 'c-51',
    personId: 'p-leo',
    organization: 'Farovia',
    workspace: 'farovia',
    regions: ['Prod', 'ProdEU'],
  }),
];

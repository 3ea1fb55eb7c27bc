import type { Invitation, Workspace } from '../store/types';

export const workspaces: Workspace[] = [
  { name: 'acme', regions: ['Prod'], brand: 'halvern' },
  { name: 'initech', regions: ['ProdEU'], brand: 'qarn' },
  { name: 'globex', regions: ['Prod', 'ProdEU'], brand: 'halvern' },
  { name: 'ardenix', regions: ['Prod'], brand: 'halvern' },
  { name: 'farovia', regions: ['Prod', 'ProdEU'], brand: 'halvern' },
];

const travelDivision = {
  organizationUUID: '6f0c2b5e-3d0a-4c1f-9a57-20d1c7b4e101',
  brandingDescriptor: 'farovia',
  workspace: 'farovia',
};

export const invitations: Invitation[] = [
  {
    code: 'TRAVEL1',
    regions: ['Prod'],
    allowSignUp: true,
    info: {
      ...travelDivision,
      division: '0b9d3c52-7a41-4e0e-8f63-5c2e9a7d1001',
      portalId: 701,
      portalName: 'Farovia Travel',
    },
  },
  {
    code: 'TRAVEL2',
    regions: ['Prod', 'ProdEU'],
    allowSignUp: true,
    info: {
      ...travelDivision,
      division: '0b9d3c52-7a41-4e0e-8f63-5c2e9a7d1002',
      portalId: 702,
      portalName: 'Farovia Travel World',
    },
  },
];

/** What a division tells its travellers: the number of its assistance line and its training page. */
export const divisionMetadata: Record<string, Record<string, string>> = Object.fromEntries(
  invitations.map(({ info }) => [
    info.division,
    { onecall: '+18005550120', vyntraining: 'https://training.farovia.example/start' },
  ]),
);

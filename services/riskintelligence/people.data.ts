import type { RiskContact, RiskNotification } from './state';

export const riskContacts: RiskContact[] = [
  { id: 'contact-1', personId: 'p-ann', name: 'Ben Lee', phone: '+15550100141' },
  { id: 'contact-2', personId: 'p-sam', name: 'Rosa Ortiz', phone: '+15550100142' },
  { id: 'contact-3', personId: 'p-sam', name: 'Acme security desk', phone: '+15550100143' },
  { id: 'contact-4', personId: 'p-leo', name: 'Inês Duarte', phone: '+351210100144' },
];

const hour = 3600;

/** What the organisations' security desks have written to their travellers. */
export const riskNotifications = (now: number): RiskNotification[] =>
  ['acme', 'farovia'].map((workspace) => ({
    id: `checkin-${workspace}`,
    workspace,
    title: 'Are you safe?',
    description:
      'A storm has damaged several offices in your region. Please tell us how you are, also if you were not near.',
    created_by_name: 'Nora Feld',
    created_on: Math.floor(now / 1000) - 30 * hour,
    request_checkin: 1,
  }));

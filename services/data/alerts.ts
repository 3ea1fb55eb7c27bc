import type { AlertFacts } from '../store/completeAlert';
import type { AnswerOption, FollowUp, FreeForm } from '../store/types';

const option = (
  optionHistoryId: string,
  index: number,
  text: string,
  more: Partial<AnswerOption> = {},
): AnswerOption => ({ optionHistoryId, text, index, optionType: 0, data: null, followup: null, ...more });

const choice = (text: string, options: AnswerOption[]): FollowUp => ({
  followupType: 1,
  text,
  options,
  freeForm: null,
});

const freeForm = (
  text: string,
  freeFormType: FreeForm['freeFormType'],
  optionHistoryId: string,
  followup: FollowUp | null = null,
): FollowUp => ({
  followupType: 2,
  text,
  options: [],
  freeForm: { freeFormType, optionHistoryId, followup },
});

const [time, phone, anyText] = [1, 2, 4] as const;

/** Every way to answer: at once, by a choice with a text and a time behind it, by a phone number, by a call. */
const everyAnswer: AnswerOption[] = [
  option('o1', 1, 'Safe'),
  option('o2', 2, 'On the way', {
    followup: choice('How?', [
      option('o2a', 1, 'By car', {
        followup: freeForm('Tell us more', anyText, 'o2b', freeForm('Arrival?', time, 'o2c')),
      }),
      option('o2d', 2, 'On foot'),
    ]),
  }),
  option('o3', 3, 'Call me', {
    followup: freeForm('Which number?', phone, 'o3a', freeForm('When?', time, 'o3b')),
  }),
  option('o4', 4, 'Join the call', { optionType: 1, data: '+15550100177' }),
];

const answers = (alert: string, ...texts: string[]): AnswerOption[] =>
  texts.map((text, at) => option(`${alert}-${at + 1}`, at + 1, text));

type Facts = AlertFacts & { hoursAgo: number };

const sent: Facts[] = [
  {
    id: 'A7',
    hoursAgo: 0.4,
    title: 'Fire drill',
    message:
      'Call +1 555-010-0100 or +1 555-010-0199.\nMeet at gate 4. Take the stairs, leave your things and stay with your floor warden until everybody is counted.',
    context: 'c-1',
    options: everyAnswer,
    vaultelAttachments: ['plan', 'photo?v=2', 'gone', 'secret'].map((fileId) => ({ fileId })),
  },
  {
    id: 'A10',
    hoursAgo: 1.2,
    title: 'Severe thunderstorm',
    message:
      'Hail and gusts up to 60 mph are expected for the next three hours. Stay inside, keep away from the glass front of the atrium and move cars off the open roof deck.',
    options: answers('A10', 'I am inside', 'I am on my way', 'I need help'),
  },
  {
    id: 'A9',
    hoursAgo: 2.5,
    title: 'Water main break on Harbor Street',
    message:
      'Harbor Street is closed between 3rd and 5th Avenue. The east entrance and the canteen stay shut today. Use the entrance on Mill Lane.',
  },
  {
    id: 'A8',
    hoursAgo: 4,
    read: true,
    title: 'Chemical spill in laboratory 2',
    message:
      'A solvent was spilled on the second floor. The area is sealed and the air is being measured. Don’t use the lifts in wing B. Anybody with a headache or dizziness: see the nurse at once.',
    options: answers('A8', 'I was not there', 'I was there and feel well', 'I need a doctor'),
    responses: [{ id: 'A8-1', data: null }],
  },
  {
    id: 'A6',
    hoursAgo: 5.5,
    read: true,
    title: 'Power cut in building C',
    message:
      'Building C is without power. The emergency generators run the server room and the lifts. We expect power back within the hour.',
    closed: true,
    options: answers('A6', 'I can work elsewhere', 'I am stuck'),
  },
  {
    id: 'A5',
    hoursAgo: 7,
    read: true,
    title: 'Missing visitor found',
    message: 'The visitor we were looking for has been found safe and well. Thank you for your help.',
  },
  {
    id: 'A4',
    hoursAgo: 9,
    read: true,
    title: 'Suspicious package at reception',
    message:
      'Keep away from the main reception. The police have looked at the package and are taking it away. Work in the other buildings goes on.',
    options: answers('A4', 'Understood', 'I saw something'),
    responses: [{ id: 'A4-1', data: null }],
  },
  {
    id: 'A3',
    hoursAgo: 12,
    read: true,
    title: 'Ice on the car parks',
    message:
      'Freezing rain has fallen for hours. Paths are being gritted. Drive slowly and allow more time for your way.',
  },
  {
    id: 'A2',
    hoursAgo: 20,
    read: true,
    title: 'Mail with a false sender',
    message:
      'A mail that seems to come from the payroll office asks for your password. It is a fraud. Don’t open the link, delete the mail and tell the service desk if you have already answered.',
    options: answers('A2', 'Not affected', 'I opened the link'),
  },
  {
    id: 'A1',
    hoursAgo: 27,
    read: true,
    title: 'Test of the alert system',
    message: 'This is the monthly test of the alert system. Please confirm that you have received it.',
    closed: true,
    options: answers('A1', 'Received'),
    responses: [{ id: 'A1-1', data: null }],
  },
];

/** The other organisations have had quieter days. */
const sentElsewhere: Facts[] = [
  {
    id: 'G1',
    workspace: 'globex',
    initiator: 'Globex Security',
    hoursAgo: 3,
    title: 'Demonstration in the city centre',
    message:
      'Streets around the town hall are closed for the rest of the day. Leave early or work from home.',
    options: answers('G1', 'I work from home', 'I stay in the office'),
  },
  {
    id: 'I1',
    workspace: 'initech',
    initiator: 'Initech Facilities',
    hoursAgo: 2,
    title: 'Fire alarm test',
    message: 'The sirens sound for one minute. You don’t need to leave the building.',
  },
  {
    id: 'F1',
    workspace: 'farovia',
    initiator: 'Farovia Assistance',
    hoursAgo: 1.5,
    title: 'Strike at Lisbon airport',
    message:
      'Ground staff in Lisbon are on strike until midnight. Expect delays of several hours. We can rebook you: call +1 800 555 0102.',
    options: answers('F1', 'My trip goes on', 'Please rebook me'),
  },
];

const hour = 3600000;

/** What people have received up to now. */
export const alerts = (now: number): AlertFacts[] =>
  [...sent, ...sentElsewhere].map(({ hoursAgo, ...facts }) => ({
    ...facts,
    delivered: true,
    sentOn: new Date(now - hoursAgo * hour).toISOString(),
  }));

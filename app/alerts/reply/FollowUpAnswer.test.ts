/*
 * Checks that answerStep writes an answer at the step's index and cuts off what stood there. Place
 * 0 holds an earlier choice, the car goes to place 1 and the time to place 2.
 */
import type { AlertFollowUp, AlertResponseOption } from '../types';
import { answerStep, type FollowUpStep } from './FollowUpAnswer';

const time: AlertFollowUp = {
  followupType: 2,
  text: 'When?',
  freeForm: { freeFormType: 1, optionHistoryId: 'time' },
};
const byCar: AlertResponseOption = { optionHistoryId: 'car', index: 1, text: 'By car', followup: time };
const choice: AlertFollowUp = { followupType: 1, text: 'How?', options: [byCar] };
const first: FollowUpStep = {
  followup: choice,
  index: 1,
  chosenResponses: [{ response: 2, freeForm: null }],
  responses: [{ id: 'way', data: null }],
};

it('puts each answer in its place, also when it is given again', () => {
  const { next, ...lists } = answerStep(first, { option: byCar });
  expect(next).toBe(time);
  const second = { ...lists, followup: time, index: 2 };
  const late = answerStep(second, { text: '14:05' });
  // The lists of late already hold 14:05 at place 2, and index is still 2. The slice keeps places
  // 0 and 1, so 15:00 replaces the old time instead of becoming a fourth entry.
  const again = answerStep({ ...second, ...late }, { text: '15:00' });
  expect(again).toEqual({
    chosenResponses: [
      { response: 2, freeForm: null },
      { response: 1, freeForm: null },
      { response: null, freeForm: '15:00' },
    ],
    responses: [
      { id: 'way', data: null },
      { id: 'car', data: null },
      { id: 'time', data: '15:00' },
    ],
    next: undefined,
  });
});

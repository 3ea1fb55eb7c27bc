import { flag, list, nothing, number, record, text } from '../utils/readers';
import { judgeReply } from './judgeReply';

interface Service {
  name?: string;
  number: string;
}
const settings = record<{ panicked: boolean; ghosting: boolean }>({ panicked: flag, ghosting: flag });
const services = list(record<Service>({ number: text }, { name: text }));

it.each([
  ['taken', [200, 201, 202, 204]],
  ['refused', [400, 401, 403, 404, 409, 410, 422, 429, 503]],
  ['unknown', [408, 420, 500, 502, 504]],
])('counts as %s: %j', (fate, statuses) => {
  const fates = statuses.map((status) => judgeReply({ status, data: '' }, nothing).fate);
  expect(new Set(fates)).toEqual(new Set([fate]));
});

it.each(['success', 'succeeded', 'isSuccessful'])(
  'takes a success with "%s": false for a refusal',
  (mark) => {
    const answer = { status: 200, data: { [mark]: false, errors: ['Closed'] } };
    expect(judgeReply(answer, nothing)).toMatchObject({ fate: 'refused', isFinal: true, reason: 'declined' });
    expect(judgeReply({ status: 200, data: { [mark]: true } }, nothing).fate).toBe('taken');
  },
);

it.each([
  ['taken', { errors: {} }],
  ['taken', { error: { code: 0, message: '' } }],
  ['unknown', { errors: { place: ['Missing'] } }],
])('counts a success as %s that says %j', (fate, data) =>
  expect(judgeReply({ status: 200, data }, nothing).fate).toBe(fate),
);

it('knows which refusals another try can change', () => {
  const final = [400, 403, 404, 409, 401, 429, 503].filter((status) => {
    const reply = judgeReply({ status }, nothing);
    return reply.fate === 'refused' && reply.isFinal;
  });
  expect(final).toEqual([400, 403, 404, 409]);
});

it.each([{}, [], '', 'x', null, { panicked: true }])(
  'takes a success without its fields for no answer: %j',
  (data) => {
    expect(judgeReply({ status: 200, data }, settings).fate).toBe('unknown');
  },
);

it('reads lists row by row', () => {
  const rows = [null, {}, { number: 15, name: null }, { number: '112', name: 'All' }];
  expect(services(rows)).toEqual([{ number: '15' }, { number: '112', name: 'All' }]);
  expect(judgeReply({ status: 204, data: '' }, services)).toMatchObject({ fate: 'taken', data: [] });
  expect([services(null), services(''), services({}), number('1')]).toEqual([
    [],
    undefined,
    undefined,
    undefined,
  ]);
});

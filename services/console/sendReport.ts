import type { FastifyReply, FastifyRequest } from 'fastify';

import { Refusal } from '../gateway/Refusal';
import { describePortalUser } from '../identity/portalSession';
import type { Store } from '../store/createStore';
import { makeZip } from '../vaultel/makeZip';
import { describeSentAlerts } from './describeSentAlerts';

/** A cell that a spreadsheet takes as text, whatever it begins with. */
const toCell = (text: string | null): string =>
  `"${(text ?? '').replace(/"/g, '""').replace(/^(?=[=+\-@])/, "'")}"`;

const writeTable = (store: Store, workspace: string): string => {
  const rows = describeSentAlerts(store, workspace).flatMap(({ title, sentOn, people }) =>
    people.map(({ name, state, answer, answeredOn }) => [title, sentOn, name, state, answer, answeredOn]),
  );
  return [['Alert', 'Sent', 'Person', 'State', 'Answer', 'Answered'], ...rows]
    .map((row) => row.map(toCell).join(','))
    .join('\r\n');
};

/** The archive of the reports page; the browser's session opens it. */
export const sendReport = (store: Store, request: FastifyRequest, reply: FastifyReply, workspace: string) => {
  if (!describePortalUser(store, request, workspace)) throw new Refusal(401, 'Sign in first');
  return reply
    .type('application/zip')
    .header('content-disposition', 'attachment; filename="halvern.zip"')
    .send(makeZip({ 'answers.csv': writeTable(store, workspace) }));
};

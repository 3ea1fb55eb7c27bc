import { judgeReply, type Reply } from '../app/core/network/judgeReply';

/** What the client makes of an answer, for tests that stand in for a service's class. */
export const replyOf = <Data>(status: number, data?: Data): Reply<Data> =>
  judgeReply({ status, data }, (body) => body as Data);

/*
 * Tests the check of file names and the repeated tries of an upload. `answers` plays the server
 * from a list and records each try in `sent`.
 */
import { checkFileName, untilAccepted } from './fileTransfer';

describe('checkFileName', () => {
  it.each(['../halvern.zip', 'a/b.pdf', 'a\\b.pdf', '..', '.', '', 'a\0.pdf'])('refuses %j', (name) => {
    expect(() => checkFileName(name)).toThrow();
  });

  it('lets ordinary names through', () => {
    expect(checkFileName('Floor plan 2..3.pdf')).toBe('Floor plan 2..3.pdf');
  });
});

describe('untilAccepted', () => {
  const answers = (...statuses: (number | 'lost')[]) => {
    const sent: unknown[] = [];
    const send = () => {
      // The number of tries so far is the index: the first takes `statuses[0]`. 'lost' is a
      // request that fails without an answer.
      const status = statuses[sent.length];
      sent.push(status);
      return typeof status === 'number' ? Promise.resolve({ status }) : Promise.reject(new Error('lost'));
    };
    return { sent, send };
  };

  it('tries twice more after failures', async () => {
    // The 201 ends it at the third try, so the 200 stays unused.
    const { sent, send } = answers(500, 'lost', 201, 200);
    await untilAccepted(send);
    expect(sent).toEqual([500, 'lost', 201]);
  });

  it('gives up after the third', async () => {
    const { sent, send } = answers(500, 500, 413, 200);
    // The error is that of the last try, 413, not the first 500.
    await expect(untilAccepted(send)).rejects.toThrow('413');
    expect(sent).toHaveLength(3);
  });
});

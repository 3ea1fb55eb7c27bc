/*
 * Checks that separators, a null character and the names '', '.' and '..' are refused, while dots
 * within a name pass unchanged.
 */
import { checkFileName } from './checkFileName';

describe('checkFileName', () => {
  it.each(['../halvern.zip', 'a/b.pdf', 'a\\b.pdf', '..', '.', '', 'a\0.pdf'])('refuses %j', (name) => {
    expect(() => checkFileName(name)).toThrow();
  });

  it('lets ordinary names through', () => {
    expect(checkFileName('Floor plan 2..3.pdf')).toBe('Floor plan 2..3.pdf');
  });
});

/*
 * Provokes real errors of the engine and checks the one line that logFault writes for each.
 */
import { logFault } from './log';

it('tells what went wrong and where, and nothing of what it was about', () => {
  const written = jest.spyOn(console, 'log').mockImplementation(() => undefined);
  const faults = [
    () => JSON.parse('ann@acme.test lives here'),
    () => (undefined as unknown as { items: string }).items,
    () => new URL('//ann:secret'),
  ];
  faults.forEach((fault) => {
    try {
      fault();
    } catch (error) {
      logFault('PROFILE', error);
    }
  });
  // Copied before mockRestore, which forgets the recorded calls.
  const lines = written.mock.calls.map(([line]) => String(line));
  written.mockRestore();
  expect(lines).toHaveLength(3);
  lines.forEach((line) => expect(line).toMatch(/^PROFILE: \w*Error: .+ \S+\.ts:\d+:\d+$/));
  // The property's name survives because only text in double quotes is cut out.
  expect(lines[1]).toContain("reading 'items'");
  expect(lines.join()).not.toMatch(/ann@|acme|secret/);
});

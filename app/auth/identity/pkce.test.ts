/*
 * Checks the S256 challenge against a known pair, and the shape and freshness of verifiers.
 */
import { createCodeChallenge, createCodeVerifier } from './pkce';

it('makes the challenge that an identity service checks', async () => {
  // The example of the standard.
  expect(await createCodeChallenge('dBjftJeZ4CVP-mB92K27uhbUJU1p1r_wW1gFWFOEjXk')).toBe(
    'E9Melhoa2OwvFrEMTJguCHaoeK1t8URWbuGJSstw-cM',
  );
  const verifiers = [createCodeVerifier(), createCodeVerifier()];
  // 28 random bytes at two hex digits each make 56 letters.
  verifiers.forEach((verifier) => expect(verifier).toMatch(/^[0-9a-f]{56}$/));
  expect(new Set(verifiers).size).toBe(2);
});

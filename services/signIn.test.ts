/*
 * Checks signing in and signing up from outside, through the same HTTP requests that phones, the
 * console and the portal make. The cases cover codes sent to an address, separate regions, the
 * exchange of an authorization code with its verifier, and registration with the profile that
 * follows. They share one client and one server, whose state is reset before each case.
 */
import { createHash } from 'node:crypto';

import { bearer, serveTests } from './testClient';

const client = serveTests();
// The cases use up codes and create accounts; without the reset a later one would meet what an
// earlier one left, such as a taken username.
beforeEach(() => client.http.post('/control/reset'));

// An e-mail address and a phone number of the same person, so both runs must end at the same
// profile.
it.each(['ann@acme.test', '+15550100101'])(
  'takes a code sent to %s once, until sign-out',
  async (address) => {
    const { http } = client;
    const qarn = '/services/Prod/qarn';
    const enter = (username: string) => http.post(`${qarn}/auth/token`, { username });
    // The code is the right one, but none has been asked for yet, so it must be refused.
    expect((await enter('123456')).status).toBe(400);
    await http.get(`${qarn}/api/verificationcode/request/${encodeURIComponent(address)}?jailbroken=false`);
    // A wrong code must not use up the one that was sent: the right one still works on the next
    // line.
    expect((await enter('654321')).status).toBe(400);
    const { data } = await enter('123456');
    expect(data.result).toHaveLength(1);
    // The same code a second time, now spent.
    expect((await enter('123456')).status).toBe(400);

    const session = bearer(data.result[0].access_token);
    expect((await http.get(`${qarn}/api/profile`, session)).data).toMatchObject({
      id: 'c-17',
      features: 131071,
    });
    await http.get(`${qarn}/api/logout/phone/c-17`, session);
    // The token worked before sign-out, so this 401 shows that signing out ends the session on the
    // server.
    expect((await http.get(`${qarn}/api/profile`, session)).status).toBe(401);
  },
);

it('gives two phones that ask at once their own person', async () => {
  const { http } = client;
  const ask = (address: string) =>
    http.get(`/services/Prod/qarn/api/verificationcode/request/${encodeURIComponent(address)}`);
  const ann = await ask('ann@acme.test');
  // The second request comes after the first and before its code is used, so a server that went by
  // the latest request would answer with Sam.
  await ask('sam@acme.test');
  // Both phones enter the same code, and only the cookie tells them apart. The part before the
  // first semicolon is its name and value; the attributes after it don't belong in a request.
  const headers = { Cookie: ann.headers['set-cookie']?.[0]?.split(';')[0] };
  const reply = await http.post('/services/Prod/qarn/auth/token', { username: '123456' }, { headers });
  expect(reply.data.result[0].profile.firstName).toBe('Ann');
});

it('keeps the regions apart', async () => {
  const { http, signIn } = client;
  // Asks both regions for one path and gives the statuses in the order Prod, ProdEU.
  const statuses = (path: string) =>
    Promise.all(
      ['Prod', 'ProdEU'].map(async (region) => (await http.get(`/services/${region}/${path}`)).status),
    );
  expect(await statuses('namespace/api/v2/Authority/acme')).toEqual([200, 404]);
  expect(await statuses('namespace/api/v2/Authority/initech')).toEqual([404, 200]);
  // An organisation can be in both regions, unlike the two before it.
  expect(await statuses('namespace/api/v2/Authority/globex')).toEqual([200, 200]);

  expect(await signIn({ address: 'tom@initech.test' })).toBeUndefined();
  const [tom] = await signIn({ address: 'tom@initech.test', environment: 'ProdEU' });
  const session = bearer(tom?.access_token);
  expect((await http.get('/services/ProdEU/qarn/api/profile', session)).status).toBe(200);
  // The very token that worked in one region must be unknown in the other.
  expect((await http.get('/services/Prod/qarn/api/profile', session)).status).toBe(401);
  // The order is part of the check. It goes by characters, not by number or alphabet: "Plant 10"
  // comes before "Plant 2" because 1 is less than 2, and capitals come before the small a.
  expect((await signIn({ address: 'kim@globex.test' })).map(({ profile }) => profile.organization)).toEqual([
    'Plant 10',
    'Plant 2',
    'acme',
  ]);
});

it('gives an identity token only to the client that made the challenge', async () => {
  const { http } = client;
  const identity = '/services/Prod/identity';
  const redirectUri = 'http://identity.alerts.localhost:4000/callback';
  // Makes 56 characters, within the 43 to 128 that PKCE allows for a verifier.
  const verifier = 'a1'.repeat(28);
  // The S256 method of PKCE: the server gets only this hash at first, and can later compare it
  // with the hash of the verifier.
  const challenge = createHash('sha256').update(verifier).digest('base64url');
  // Each call signs in afresh and so brings a new code. The cookie from signing in must go along
  // to the redirect address, whose answer carries the code in its Location header.
  const getCode = async () => {
    const ReturnUrl = `/connect/authorize/callback?client_id=ax-mobile-user&response_type=code&scope=halvern-api halvern-selfregistration-api&redirect_uri=${redirectUri}&code_challenge=${challenge}&code_challenge_method=S256&namespace=ardenix`;
    const credentials = { Username: 'mia', Password: 'Password1!', RememberLogin: false, ReturnUrl };
    const { data, headers } = await http.post(`${identity}/api/v1/Authenticate`, credentials);
    const Cookie = headers['set-cookie']?.[0]?.split(';')[0];
    const reply = await http.get(`${identity}${data.result.redirectUrl}`, { headers: { Cookie } });
    return new URL(reply.headers.location).searchParams.get('code');
  };
  const redeem = async (code: string | null, code_verifier: string) => {
    const form = { grant_type: 'authorization_code', client_id: 'ax-mobile-user', redirect_uri: redirectUri };
    return http.post(
      `${identity}/connect/token`,
      new URLSearchParams({ ...form, code: `${code}`, code_verifier }),
    );
  };
  const stolen = await getCode();
  expect((await redeem(stolen, 'b2'.repeat(28))).status).toBe(400);
  // The failed attempt has used up the code, so even the right verifier comes too late.
  expect((await redeem(stolen, verifier)).status).toBe(400);
  // The good case therefore needs a code of its own.
  const { data } = await redeem(await getCode(), verifier);
  const reply = await http.post('/services/Prod/qarn/auth/token/identity', {
    identity_token: data.access_token,
  });
  expect(reply.data.result[0].profile.firstName).toBe('Mia');
});

it('registers a new member of the community, who then completes the profile', async () => {
  const { http, signInAtConsole } = client;
  const returnUrl = '/connect/authorize/callback?client_id=account-portal&namespace=ardenix';
  const device = { deviceType: 1, deviceAddress: 'mary@ardenix.test', returnUrl };
  const names = { username: 'mlee', password: 'Password1!', firstName: 'Mary Ann', lastName: 'Lee' };
  const post = async (step: string, body: object) =>
    (await http.post(`/services/Prod/identity/api/v1/Signup${step}`, body)).status;
  const signUp = () => post('', { ...device, ...names, verificationCode: '123456' });

  // Nothing has been sent to this address yet, so the code can't be valid, and the same request
  // succeeds further down.
  expect(await signUp()).toBe(400);
  // The existing username is written "mia", so the comparison must ignore case.
  expect(await post('/ValidateUsername', { username: 'Mia' })).toBe(409);
  expect(await post('/ValidateUsername', { username: 'mlee' })).toBe(204);
  expect(await post('/SendVerificationCode', { ...device, deviceAddress: 'mary' })).toBe(403);
  expect(await post('/SendVerificationCode', device)).toBe(200);
  expect(await signUp()).toBe(200);
  // The address now belongs to an account, which turns the earlier 200 into a 409.
  expect(await post('/SendVerificationCode', device)).toBe(409);

  const session = bearer(await signInAtConsole('mlee', 'ardenix'));
  const portal = '/services/Prod/selfportal/api/portal/509/contact';
  const { data: contact } = await http.get(portal, session);
  expect(contact).toMatchObject({ firstName: 'Mary Ann', registrationIncomplete: true });
  // The whole contact goes back with one field changed, because saving replaces what is stored and
  // doesn't merge.
  await http.put(portal, { ...contact, registrationIncomplete: false }, session);
  expect((await http.get(portal, session)).data.registrationIncomplete).toBe(false);
});

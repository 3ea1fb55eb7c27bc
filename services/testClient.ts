import { create } from 'axios';

interface Account {
  access_token: string;
  profile: { id: string; firstName: string; organization: string };
}

interface Person {
  address: string;
  environment?: string;
  devicetoken?: string;
}

export const bearer = (token: string | undefined) => ({ headers: { Authorization: `Bearer ${token}` } });

/** Talks to running services as phones and pages do. Every status is an answer. */
export const createTestClient = (port: number) => {
  const http = create({
    baseURL: `http://127.0.0.1:${port}`,
    validateStatus: () => true,
    maxRedirects: 0,
  });
  /** The accounts of somebody who signs in by a code. */
  const signIn = async ({ address, environment = 'Prod', devicetoken }: Person): Promise<Account[]> => {
    const qarn = `/services/${environment}/qarn`;
    await http.get(`${qarn}/api/verificationcode/request/${encodeURIComponent(address)}`);
    const reply = await http.post(`${qarn}/auth/token`, { username: '123456', devicetoken });
    return reply.data.result;
  };
  /** The identity token of somebody who signs in on the console page of a workspace. */
  const signInAtConsole = async (username: string, workspace: string): Promise<string> => {
    const ReturnUrl = `/connect/authorize/callback?client_id=account-portal&namespace=${workspace}`;
    const credentials = { Username: username, Password: 'Password1!', ReturnUrl };
    const { headers } = await http.post('/services/Prod/identity/api/v1/Authenticate', credentials);
    const page = await http.get('/', {
      headers: { Host: `${workspace}.console.alerts.localhost`, Cookie: headers['set-cookie']?.[0] },
    });
    return JSON.parse(/id="facts">(.*?)<\/script>/s.exec(page.data)?.[1] ?? '').user.access_token;
  };
  return { http, signIn, signInAtConsole };
};

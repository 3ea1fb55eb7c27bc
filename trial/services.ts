// A back end of its own for each run, and what it knows in the end.
import { connect } from '../services/connect';
import { startServices } from '../services/startServices';
import { bearer, createTestClient } from '../services/testClient';

interface AlertDetail {
  options?: { optionHistoryId: string; text: string }[];
  responses?: { id: string }[];
}

interface Profile {
  addresses: { isCheckInAddress: boolean }[];
}

interface Reports {
  result: { items: { title: string; photos: unknown[] }[] };
}

/** What the services have of a person. */
export interface Held {
  /** By the title of the alert. */
  answers: Record<string, string | undefined>;
  reports: { title: string; photos: number }[];
  isCheckedIn: boolean;
}

const api = '/services/Prod/qarn/api';

/**
 * Signs in as the person and asks through the same interface as a client, so the result is what
 * the services would tell them. The first account of the sign-in is the one described.
 */
const describe = async (port: number, address: string): Promise<Held> => {
  const { http, signIn } = createTestClient(port);
  const [account] = await signIn({ address });
  const token = account?.access_token;
  const ask = async <Answer>(path: string): Promise<Answer> =>
    (await http.get<Answer>(api + path, bearer(token))).data;
  const answers: Held['answers'] = {};
  for (const { id, title } of await ask<{ id: string; title: string }[]>('/notifications/visible')) {
    const { options, responses } = await ask<AlertDetail>(`/notifications/richdetails/${id}/${token}`);
    const isGiven = ({ optionHistoryId }: { optionHistoryId: string }) =>
      optionHistoryId === responses?.[0]?.id;
    // Only the first response counts: if its id is that of the option "No", the answer is "No".
    // Without a response the title is still a key, with undefined as its value. Of two alerts with
    // one title, the later wins.
    answers[title] = options?.find(isGiven)?.text;
  }
  const { addresses } = await ask<Profile>('/profile');
  // This path lies outside `api`, and the list is fetched by POST, so `ask` can't be used for it.
  const listReports = '/services/Prod/incident/api/sentrels/getMySentrels';
  const { data } = await http.post<Reports>(listReports, { MaximumNumber: 100 }, bearer(token));
  const reports = data.result.items.map(({ title, photos }) => ({ title, photos: photos.length }));
  return { answers, reports, isCheckedIn: addresses.some(({ isCheckInAddress }) => isCheckInAddress) };
};

export const openServices = async () => {
  // Port 0 lets the system choose a free one, so runs at the same time don't collide. Whatever
  // follows must use the port that comes back.
  const { port, close } = await startServices({ port: 0 });
  return { ...connect(port), close, describe: (address: string) => describe(port, address) };
};

export type Services = Awaited<ReturnType<typeof openServices>>;

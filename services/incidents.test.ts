import sharp from 'sharp';

import { bearer, serveTests } from './testClient';

const sentrels = '/services/Prod/incident/api/sentrels';
const report = {
  title: 'Fire',
  details: 'Smoke in the hall',
  sentrelAddress: { latitude: 59.9, longitude: 10.7, latitudeDelta: 0.01, longitudeDelta: 0.01 },
  sentrelAddressInfo: 'Gate 4, Oslo',
  sentrelAddressDetail: '',
  numberOfPhotos: 2,
};

const client = serveTests();

const photoOf = async (background: string): Promise<FormData> => {
  const image = sharp({ create: { width: 8, height: 8, channels: 3, background } });
  const form = new FormData();
  form.append('uploaded_media', new Blob([new Uint8Array(await image.jpeg().toBuffer())]), 'photo.jpg');
  return form;
};

it('keeps the photos of an incident in their order, for nobody but its reporter', async () => {
  const { http } = client;
  const [ann] = await client.signIn({ address: 'ann@acme.test' });
  const [sam] = await client.signIn({ address: 'sam@acme.test' });
  const phone = bearer(ann?.access_token);
  const { id } = (await http.post(sentrels, report, phone)).data.result;
  const upload = async (index: number, colour: string, by = phone): Promise<number> =>
    (await http.post(`${sentrels}/photos/${id}/${index}`, await photoOf(colour), by)).status;
  expect(await upload(0, 'red', bearer(sam?.access_token))).toBe(404);
  expect([await upload(1, 'blue'), await upload(0, 'black'), await upload(0, 'red')]).toEqual([
    200, 200, 200,
  ]);

  const { result } = (await http.get(`${sentrels}/${id}`, phone)).data;
  expect(result).toMatchObject({ title: 'Fire', sentrelAddress: { fullFormattedAddress: 'Gate 4, Oslo' } });
  const colours = await Promise.all(
    (result.photos as string[]).map(async (photo) => {
      const { data } = await http.get(`${sentrels}/photos/${photo}/thumbnail`, {
        responseType: 'arraybuffer',
      });
      const [red, green, blue] = (await sharp(data as Buffer).stats()).channels.map(({ mean }) => mean > 128);
      return { red, green, blue };
    }),
  );
  expect(colours).toEqual([
    { red: true, green: false, blue: false },
    { red: false, green: false, blue: true },
  ]);
  expect((await http.get(`${sentrels}/${id}`, bearer(sam?.access_token))).status).toBe(404);
});

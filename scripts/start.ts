import { startServices } from '../services/startServices';
import { exportWeb } from './exportWeb';

const people = `
Who can sign in (the verification code is always 123456, passwords are Password1!):
  Halvern   workspace acme: ann@acme.test or +1 555 010 0101 (gets alerts)
  Console   user name sam, password Password1! (sends alerts)
`;

const main = async (): Promise<void> => {
  await exportWeb();
  const { port } = await startServices({ port: Number(process.env.PORT ?? 4000) });
  const link = (host: string) => `http://${host}.alerts.localhost:${port}`;
  console.log(`
The application, one link for each brand:
  Halvern   ${link('halvern.phone')}   organisations
  Ardenix   ${link('ardenix.phone')}   communities
  Farovia   ${link('farovia.phone')}   travellers
The sender's console:
  ${link('acme.console')}
${people}
ready ${link('halvern.phone')}`);
};

main().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
});

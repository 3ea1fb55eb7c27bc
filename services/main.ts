import { startServices } from './startServices';

const port = Number(process.env.PORT ?? 4000);
const metroPort = Number(process.env.METRO_PORT) || undefined;

startServices({ port, metroPort }).catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
});

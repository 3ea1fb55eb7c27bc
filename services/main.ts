import { startServices } from './startServices';

startServices({ port: Number(process.env.PORT ?? 4000) }).catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
});

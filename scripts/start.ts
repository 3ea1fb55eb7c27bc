import { startServices } from '../services/startServices';
import { exportWeb } from './exportWeb';
import { welcome } from './welcome';

const main = async (): Promise<void> => {
  const { port } = await startServices({ port: Number(process.env.PORT ?? 4000) });
  await exportWeb();
  console.log(welcome(port));
};

main().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
});

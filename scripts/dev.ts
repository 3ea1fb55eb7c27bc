import { startServices } from '../services/startServices';
import { run } from './run';

/** Metro with fast refresh, against the same local back end. */
const main = async (): Promise<void> => {
  const { port } = await startServices({ port: Number(process.env.PORT ?? 4000) });
  console.log(`The back end listens on port ${port}; the application comes from http://localhost:8081`);
  const { code } = await run('npx expo start --web', { env: { ALERTS_BACKEND_PORT: String(port), CI: '' } });
  process.exit(code);
};

main().catch((error: unknown) => {
  console.error(error);
  process.exit(1);
});

import { join } from 'node:path';
import { startSandbox } from './server.ts';

const port = Number(process.env.SANDBOX_PORT || 8787);
const data = process.env.SANDBOX_DATA || join(import.meta.dirname, 'data');

try {
  const sandbox = await startSandbox({ port, data, log: (line) => console.log(line) });
  console.log(`The sandbox answers at ${sandbox.url}`);
  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    process.once(signal, () => void sandbox.close().then(() => process.exit(0)));
  }
} catch (error) {
  const busy = (error as NodeJS.ErrnoException).code === 'EADDRINUSE';
  console.error(
    busy
      ? `Port ${port} is taken by another program: end it, or choose another port with SANDBOX_PORT.`
      : `The sandbox can't start: ${String(error)}`,
  );
  process.exit(1);
}

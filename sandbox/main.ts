import { join } from 'node:path';
import { startSandbox } from './server.ts';

const port = Number(process.env.SANDBOX_PORT || 8787);
const data = process.env.SANDBOX_DATA || join(import.meta.dirname, 'data');
/** What SQLite says of a file that is none of its own, or is broken. */
const DAMAGED = [11, 26];

try {
  const sandbox = await startSandbox({ port, data, log: (line) => console.log(line) });
  console.log(`The sandbox answers at ${sandbox.url}`);
  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    process.once(signal, () => void sandbox.close().then(() => process.exit(0)));
  }
} catch (error) {
  const { code, errcode = 0 } = error as NodeJS.ErrnoException & { errcode?: number };
  if (code === 'EADDRINUSE') {
    console.error(
      `Port ${port} is taken by another program: end it, or choose another port with SANDBOX_PORT.`,
    );
  } else if (DAMAGED.includes(errcode)) {
    console.error(`The sandbox's data is damaged: delete the folder ${data}, then run the command again.`);
  } else console.error(`The sandbox can't start: ${String(error)}`);
  process.exit(1);
}

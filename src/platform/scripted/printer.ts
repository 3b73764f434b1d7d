import type { Printer } from '../printer.types';

/** Keeps what was printed. */
export class ScriptedPrinter implements Printer {
  printed: { html: string; name: string }[] = [];
  /** Makes the next prints fail. */
  fault?: Error;

  print = async (html: string, name: string, isWanted: () => boolean) => {
    if (this.fault) throw this.fault;
    if (isWanted()) this.printed.push({ html, name });
  };
}

export const printer = new ScriptedPrinter();

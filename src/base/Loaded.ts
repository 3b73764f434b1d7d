import { Store } from './Store';
import { Turn } from './Turn';

interface LoadedState<Answer> {
  answer?: Answer;
  /** Nothing can be shown: the request was refused or had no answer, and none came before. */
  failed: boolean;
}

/** Something that is loaded again and again: the last answer stays until a newer one comes. */
export class Loaded<Answer> extends Store<LoadedState<Answer>> {
  private turn = new Turn();

  constructor() {
    super({ failed: false });
  }

  /** Asks, and resolves the answer once it is shown. One that comes late changes nothing. Null is a refusal. */
  load = async (request: () => Promise<Answer | null | undefined>): Promise<Answer | undefined> => {
    const isWanted = this.turn.next();
    if (this.current().failed) this.set({ failed: false });
    const answer = await request().catch((error) => {
      console.warn('A page could not load what it shows', error);
      return null;
    });
    if (!isWanted()) return undefined;
    const shown = answer ?? this.current().answer;
    this.set({ answer: shown, failed: shown === undefined });
    return answer ?? undefined;
  };

  /** Lets an answer that is still on its way change nothing. */
  drop = (): void => {
    this.turn.next();
  };

  /** Shows what the pupil has made of the answer. One that is still on its way would undo it. */
  change = (answer: Answer): void => {
    this.drop();
    this.set({ answer, failed: false });
  };
}

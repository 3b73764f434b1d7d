import { gradeTitle, needGradeSetup } from '@/account/grades';
import type { StudentRecord } from '@/base/records';
import { Store } from '@/base/Store';
import type { BookCard } from '../plans/records';
import type { VisitedPart } from '../tab/useVisits';
import type { DiscoverConfig } from './news';

export interface SuggestedBook extends BookCard {
  book_id: number;
  /** "词典" for a word book. */
  category?: string;
  tmId?: number;
}

export interface DiscoverState {
  news?: DiscoverConfig;
  /** The title of the pupil's grade; none while it isn't set. */
  grade?: string;
  books?: SuggestedBook[];
  /** No list of books was ever answered: later failures keep the last one. */
  failed: boolean;
}

interface DiscoveryParts {
  news(): Promise<DiscoverConfig>;
  student(): Promise<StudentRecord | undefined>;
  books(): Promise<SuggestedBook[] | null>;
  /** The title of the grade that the phone knows, until the back end has answered. */
  knownGrade(): string | undefined;
  /** Asks for the grade of a pupil who has none. */
  askForGrade(usId: number): void;
}

/** What the Discover tab shows, read anew at every visit. What comes after the tab was left changes nothing. */
export class Discovery extends Store<DiscoverState> implements VisitedPart {
  private visit = 0;

  constructor(private parts: DiscoveryParts) {
    super({ failed: false });
  }

  show = (): void => {
    this.hide();
    this.update({ grade: this.parts.knownGrade(), failed: false });
    const { news, student, books } = this.parts;
    void this.read(news, (config) => this.update({ news: config ?? this.current().news ?? [] }));
    void this.read(student, (found) => found && this.showGrade(found));
    void this.read(books, (answer) => {
      const list = Array.isArray(answer) ? answer : this.current().books;
      this.update({ books: list, failed: !list });
    });
  };

  hide = (): void => {
    this.visit += 1;
  };

  private async read<Answer>(ask: () => Promise<Answer>, show: (answer: Answer | null) => void) {
    const { visit } = this;
    const answer = await ask().catch((error) => {
      console.warn('A part of the Discover tab could not be read', error);
      return null;
    });
    if (visit === this.visit) show(answer);
  }

  private showGrade({ usId, grade }: StudentRecord) {
    this.update({ grade: gradeTitle(grade) });
    if (needGradeSetup(grade)) this.parts.askForGrade(usId);
  }

  private update(changes: Partial<DiscoverState>) {
    this.set({ ...this.current(), ...changes });
  }
}

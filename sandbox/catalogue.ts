import { plainBookId } from './content/index.ts';
import type {
  Action,
  Element,
  Film,
  Lesson,
  StartingPlan,
  Strategy,
  Suggestion,
  Task,
  TeachingMaterial,
  Textbook,
  TextbookContent,
  Unit,
  WordDefinition,
} from './content/types.ts';
import type { OwnUnits } from './ownUnits.ts';

/** Everything that there is to learn. */
interface Content {
  teachingMaterials: TeachingMaterial[];
  textbooks: Textbook[];
  unlistedUnits: { unit: Unit }[];
  contents: Record<number, TextbookContent>;
  films: Record<string, Film>;
  words: Record<string, WordDefinition>;
  strategies: Strategy[];
  suggestions: Suggestion[];
  startingPlans: StartingPlan[];
}

export type StrategyId = 0 | 11 | 12;

/** What is spelled right at once needn't be learnt. */
export const DICTATION_FIRST: StrategyId = 12;

/** What a word plan's ids carry in front: its learning strategy. Other ids have none. */
export function strategyOf(id: number): StrategyId {
  return plainBookId(id) === id ? 0 : (Number(String(id).slice(0, 2)) as 11 | 12);
}

export function withStrategy(id: number, strategyId: StrategyId): number {
  return strategyId ? Number(`${strategyId}${id}`) : id;
}

/** Finds books, units and actions by the ids that the app sends, with or without a strategy in front. */
export class Catalogue {
  readonly content: Content;
  readonly ownUnits: OwnUnits;
  private parsed = new WeakMap<TextbookContent, Element[]>();

  constructor(content: Content, ownUnits: OwnUnits) {
    this.content = content;
    this.ownUnits = ownUnits;
  }

  book(tbId: number): Textbook | undefined {
    const plain = plainBookId(tbId);
    return this.content.textbooks.find((book) => book.tbId === plain);
  }

  unit(tbuId: number): Unit | undefined {
    const plain = plainBookId(tbuId);
    const units =
      this.book(Math.floor(plain / 100))?.units ?? this.content.unlistedUnits.map(({ unit }) => unit);
    return units.find((unit) => unit.tbuId === plain) ?? this.ownUnits.find(plain)?.unit;
  }

  textbookContent(tbcId: number): TextbookContent | undefined {
    return this.content.contents[tbcId] ?? this.ownUnits.content(tbcId);
  }

  /** The action that a practice record belongs to. A text to read can also be read aloud, in two ways. */
  action(tbuId: number, planEncode: string): Action | undefined {
    const actions = this.unit(tbuId)?.lessons.flatMap((lesson) => actionsOf(lesson)) ?? [];
    const find = (code: string) => actions.find((action) => action.planEncode === code);
    const [, text, aloud] = /^(.+)-(aiRead|listen)$/.exec(planEncode) ?? [];
    const read = aloud && (find(`${text}-read`) ?? find(`${text}-newread`));
    return find(planEncode) ?? (read ? { ...read, action: aloud as 'aiRead' | 'listen' } : undefined);
  }

  /** The texts of a content's elements; rich text as its plain words. */
  elementTexts(tbcId: number): string[] {
    return this.elements(tbcId).map(({ content }) =>
      typeof content === 'string' ? content : content.map((run) => run.content).join(' '),
    );
  }

  /** What a pupil reads of each element: its text without the marks of an exercise, and its Chinese where it has some. */
  readable(tbcId: number): { text: string; zh?: string }[] {
    const elements = this.elements(tbcId);
    return this.elementTexts(tbcId).map((text, at) => ({
      text: text.replace(/[\^*]/g, ''),
      zh: elements[at]?.zh,
    }));
  }

  /** What a text means: a sentence has its translation, a word only where the pupil has written down its meaning. */
  meaning(text: string, zh?: string): string {
    return zh || (this.content.words[text]?.unitMeaning ?? '');
  }

  elements(tbcId: number): Element[] {
    const content = this.textbookContent(tbcId);
    if (!content) return [];
    const elements = this.parsed.get(content) ?? (JSON.parse(content.content) as Element[]);
    this.parsed.set(content, elements);
    return elements;
  }
}

/** The name of an action's records. */
export function planEncode(practiceIdx: number, { contentid, action }: Action): string {
  return `${practiceIdx}-${contentid}-${action}`;
}

export function actionsOf(lesson: Lesson, tasks: Task[] = lesson.practice) {
  return tasks.flatMap((task) =>
    task.subs.map((action) => ({ ...action, planEncode: planEncode(lesson.practiceIdx, action) })),
  );
}

import type { CallTurn } from '../call/view';

/** A scene for a call, one element of a lesson's content. Every field may be missing. */
export interface RolePlayStory {
  level?: string;
  'AI Role'?: string;
  'User Role'?: string;
  Scenario?: { EN?: string; ZH?: string }[];
  /** The goals and their Chinese have the same keys. Keys that are numbers come first, in their order. */
  Goals?: Record<string, string>;
  Goals_zh?: Record<string, string>;
  /** What the talk is about; it also names the saved call. */
  content?: string;
  first?: [{ Dialogue?: { EN?: string; tts?: string | string[] }[] }?, { 'Suggestion Response'?: string[] }?];
}

export function openingOf({ first }: RolePlayStory): CallTurn | undefined {
  const [line] = first?.[0]?.Dialogue ?? [];
  return line?.EN ? { content: line.EN, audio: line.tts ?? '' } : undefined;
}

/** What every request to the AI service says about a call. */
export function describeCall(story: RolePlayStory, turns: CallTurn[], name: string) {
  return {
    level: story.level,
    ai_role: story['AI Role'],
    user_role: story['User Role'],
    scenario: story.Scenario?.[0]?.EN,
    goals: JSON.stringify(story.Goals ?? {}),
    dialog: JSON.stringify(turns.map(({ content }) => content)),
    name,
    topic: story.content,
  };
}

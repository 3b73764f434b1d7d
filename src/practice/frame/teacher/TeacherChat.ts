import { as, listOf } from '@/base/reading';
import { Store } from '@/base/Store';
import { readReply, said } from '@/net/aiReply';
import type { SpeechReader } from './SpeechReader';

export interface TextReply {
  ai: string;
  /** Speech of the text, as files of the static storage in reading order. */
  tts?: string[];
}

/** An example question whose answer the pupil reveals. The service may add fields, which travel back to it. */
export interface WorkedExample {
  example: string;
  options?: string[];
  answer?: string;
  explain?: string;
  expand: boolean;
}

export type TeacherChatEntry = { user: string } | TextReply | WorkedExample;

export interface TeacherChatView {
  entries: TeacherChatEntry[];
  status: 'empty' | 'waiting' | 'error';
  input: string;
  isMuted: boolean;
}

export interface TeacherChatParts {
  /** Sends the talk, whose last entry is the pupil's question. */
  ask(entries: TeacherChatEntry[]): Promise<unknown>;
  reader: Pick<SpeechReader, 'playAudio' | 'prepare' | 'stop' | 'mute'>;
}

const OPENING = '分析错误原因';

/** The teacher's part of a talk, fresh or kept: a text, or else a worked example. */
function readTeacher(reply: unknown): TextReply | WorkedExample | undefined {
  const read = readReply(reply, {
    feedback: said.text,
    ai: said.text,
    tts: said.texts,
    example: said.text,
    options: said.texts,
    answer: (value) => said.text(value) ?? as.text(value),
    explain: said.text,
  });
  const { feedback, ai = feedback, tts, example, ...further } = read ?? {};
  if (ai) return { ai, tts };
  return example ? { example, ...further, expand: as.record(reply)?.expand === true } : undefined;
}

const readTalk = listOf((entry): TeacherChatEntry | undefined => {
  const user = as.text(as.record(entry)?.user);
  return user === undefined ? readTeacher(entry) : { user };
});

/** A talk with the AI teacher. One turn at a time; a reply that comes after closing says nothing. */
export class TeacherChat extends Store<TeacherChatView> {
  private isClosed = false;

  constructor(private parts: TeacherChatParts) {
    super({ entries: [], status: 'empty', input: '', isMuted: true });
  }

  /** Starts the talk. The teacher explains a wrong answer at once. */
  open = (wasRight: boolean) => {
    this.isClosed = false;
    if (!wasRight) void this.getTeacher([], OPENING);
  };

  /** Goes on with an earlier talk, as it was kept. */
  resume = (talk: unknown) => {
    this.isClosed = false;
    this.update({ entries: readTalk(talk) ?? [] });
  };

  /** Ends the talk. Returns whether it was still open. */
  close = (): boolean => {
    const wasOpen = !this.isClosed;
    this.isClosed = true;
    this.parts.reader.stop();
    return wasOpen;
  };

  type = (input: string) => this.update({ input });

  /** Sends a question. A quick prompt leaves the text field as it is. */
  submitQuestion = (text: string, isTyped = false) => {
    if (!this.canSend(text)) return;
    if (isTyped) this.update({ input: '' });
    void this.getTeacher(this.answered(), text.trim(), isTyped ? text : '');
  };

  /** Asks the question of a reply again, at the end of the talk. */
  regenerate = (reply: TeacherChatEntry) => {
    const entries = this.answered();
    const at = entries.indexOf(reply);
    const asked = entries[at - 1];
    if (!asked || !('user' in asked) || !this.canSend(asked.user)) return;
    void this.getTeacher(
      entries.filter((entry) => entry !== asked && entry !== reply),
      asked.user,
    );
  };

  reveal = (example: WorkedExample) => {
    const entries = this.current().entries.map((entry) =>
      entry === example ? { ...example, expand: true } : entry,
    );
    this.update({ entries });
  };

  /** Switches the sound on or off. Switching it on starts no reading. */
  soundClick = () => {
    const isMuted = !this.current().isMuted;
    this.parts.reader.mute(isMuted);
    this.update({ isMuted });
  };

  /** Reads a reply aloud, and switches the sound on for it. */
  readAloud = (reply: TextReply) => {
    if (this.current().isMuted) this.soundClick();
    this.parts.reader.playAudio(reply.tts);
  };

  private canSend(text: string) {
    return !this.isClosed && this.current().status !== 'waiting' && text.trim() !== '';
  }

  /** The talk without a question that failed, whose place the next one takes. */
  private answered(): TeacherChatEntry[] {
    const { entries, status } = this.current();
    return status === 'error' ? entries.slice(0, -1) : entries;
  }

  private async getTeacher(before: TeacherChatEntry[], user: string, typed = '') {
    const { reader, ask } = this.parts;
    const entries = [...before, { user }];
    reader.stop();
    this.update({ entries, status: 'waiting' });

    const reply = readTeacher(await ask(entries));
    if (this.isClosed) return;
    if (!reply) {
      const { input } = this.current();
      this.update({ status: 'error', input: input || typed });
      return;
    }
    // An example may have been revealed meanwhile.
    const { entries: now } = this.current();
    this.update({ status: 'empty', entries: [...now, reply] });
    if (!('ai' in reply)) return;
    reader.prepare(reply.tts);
    reader.playAudio(reply.tts);
  }
}

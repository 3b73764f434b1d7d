import { saveRecord } from '../backend/records.ts';
import type { actionsOf } from '../catalogue.ts';
import { isWordAction, kinds, type Tag } from '../rules/kinds.ts';
import type { World } from '../world.ts';
import { exercises } from './answers.ts';
import { keepCall } from './calls.ts';
import { chance } from './chance.ts';

/** Seconds that one element takes, by what is practised. */
const PACE: Record<Tag, number> = {
  发音: 9,
  听力: 7,
  回忆: 8,
  朗读: 13,
  词义: 6,
  拼写: 14,
  音标: 11,
  辨音: 8,
  精听: 16,
  习题: 24,
  视听: 30,
  对话: 240,
  口语: 25,
  问答: 28,
  跟读: 18,
  背诵: 26,
  选择: 18,
  填空: 26,
  完形: 20,
  翻译: 38,
  作文: 34,
};

interface Sitting {
  action: ReturnType<typeof actionsOf>[number] & { tbuId: number; upId: number };
  weeksAgo: number;
  /** When it begins. */
  at: number;
  sourceTab?: string;
}

/** A sample pupil, who has done exercises in the past. */
export class Pupil {
  readonly usId: number;
  private world: World;
  private recordings = new Map<string, string>();

  constructor(world: World, usId: number) {
    this.world = world;
    this.usId = usId;
  }

  /** Does an exercise anew from its first element to the last, and answers when that is done. */
  study({ action: of, weeksAgo, at, sourceTab = 'study' }: Sitting): number {
    const { action, contentid: tbcId, planEncode, tbuId, upId } = of;
    const { usId, world } = this;
    const { catalogue, store } = world;
    const { sql } = store;
    sql.run`delete from record where upId = ${upId} and planEncode = ${planEncode}`;
    sql.run`delete from errorItem where usId = ${usId} and action = ${action} and tbcId = ${tbcId}`;
    const content = catalogue.textbookContent(tbcId);
    const words = catalogue.readable(tbcId).flatMap(({ text }) => catalogue.content.words[text] ?? []);
    const pace = PACE[kinds[action].tag];
    let now = at;
    for (const [elementIdx, element] of catalogue.elements(tbcId).entries()) {
      const luck = chance(tbcId % 1000, elementIdx, weeksAgo);
      const place = { usId, upId, planEncode, elementIdx, sourceTab };
      // Schoolbooks also teach words that the pupil knows already; word plans don't.
      if (isWordAction(action) && sourceTab === 'study' && chance(tbcId, elementIdx) < 0.07) {
        saveRecord(world, { ...place, score: -1, result: '', studyTime: 0, subTime: 0 }, now);
        continue;
      }
      const { score, result, audio, mistake, call } = exercises[action]({
        element,
        elementIdx,
        isFirst: now === at,
        content,
        words,
        // The pupil gets better week by week.
        skill: Math.round(72 - 2 * weeksAgo + 28 * luck),
        isRight: luck > 0.09 + 0.02 * weeksAgo,
        record: this.record,
      });
      const studyTime = Math.round(pace * (0.7 + 0.6 * luck));
      const subTime = audio ? Math.round(studyTime / 3) : 0;
      const answer = { score, result: result ? JSON.stringify(result) : '', audio, studyTime, subTime };
      saveRecord(world, { ...place, ...answer }, now);
      now += studyTime * 1000;
      if (mistake) {
        const text = JSON.stringify(JSON.stringify(mistake));
        sql.run`
          insert into errorItem values (${usId}, ${action}, ${tbuId}, ${tbcId}, ${elementIdx}, ${text}, ${now})`;
      }
      if (call) keepCall(world, { ...of, usId }, { ...call, studyTime }, now);
    }
    return now;
  }

  /** Keeps what the pupil says. The file storage speaks it when somebody listens. */
  private record = (said: string): string => {
    const known = this.recordings.get(said);
    if (known) return known;
    const key = `stu/${this.usId}/r/sample-${this.recordings.size + 1}.wav`;
    this.world.store.sql
      .run`insert into object (key, says, at) values (${key}, ${said}, ${this.world.now()})`;
    this.recordings.set(said, key);
    return key;
  };
}

import { saveRecord } from '../backend/records.ts';
import type { actionsOf } from '../catalogue.ts';
import { isWordAction, kinds, type Tag } from '../rules/kinds.ts';
import type { World } from '../world.ts';
import { exercises } from './answers.ts';
import { keepCall } from './calls.ts';
import { chance } from './chance.ts';

/** Seconds that one element takes, by what is practised. */
const PACE: Record<Tag, number> = {
  发音: 16,
  听力: 12,
  回忆: 14,
  朗读: 22,
  词义: 10,
  拼写: 24,
  音标: 18,
  辨音: 12,
  精听: 28,
  习题: 38,
  视听: 30,
  对话: 240,
  口语: 42,
  问答: 46,
  跟读: 30,
  背诵: 44,
  选择: 26,
  填空: 36,
  完形: 34,
  翻译: 62,
  作文: 58,
};

/** Words that the pupil knew before. In the exercises of a schoolbook's word list they are left out. */
const KNOWN = ['bus', 'bed'];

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
    const isNew = !sql.get`select 1 from record where upId = ${upId} and planEncode = ${planEncode}`;
    sql.run`delete from record where upId = ${upId} and planEncode = ${planEncode}`;
    sql.run`delete from errorItem where usId = ${usId} and action = ${action} and tbcId = ${tbcId}`;
    const content = catalogue.textbookContent(tbcId);
    const words = catalogue.readable(tbcId).flatMap(({ text }) => catalogue.content.words[text] ?? []);
    const { tag } = kinds[action];
    const isWordList = isWordAction(action) && !/^(拼写|音标|辨音)$/.test(tag);
    let now = at;
    for (const [elementIdx, element] of catalogue.elements(tbcId).entries()) {
      const luck = chance(tbcId % 1000, elementIdx, weeksAgo);
      const place = { usId, upId, planEncode, elementIdx, sourceTab };
      if (isWordList && sourceTab === 'study' && KNOWN.includes(words[elementIdx]?.word ?? '')) {
        saveRecord(world, { ...place, score: -1, result: '', studyTime: 0, subTime: 0 }, now);
        continue;
      }
      const { score, result, audio, mistake, call } = exercises[action]({
        element,
        elementIdx,
        isFirst: now === at,
        isNew,
        content,
        words,
        // The pupil gets better week by week.
        skill: Math.round(72 - 2 * weeksAgo + 28 * luck),
        isRight: luck > 0.09 + 0.02 * weeksAgo,
        record: this.record,
      });
      const studyTime = Math.round(PACE[tag] * (0.7 + 0.6 * luck));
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

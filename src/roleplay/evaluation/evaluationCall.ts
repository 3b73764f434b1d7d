import type { AiClient } from '@/net/http/AiClient';
import { type CallParts, VoiceCall } from '../call/VoiceCall';
import { CALL_SECONDS, type CallTurn } from '../call/view';

/** The first line of every evaluation; its sound lies under this very path. */
const EVALUATION_GREETING_TURN: CallTurn = {
  content: "Hello! I'm Rilo. It's nice to meet you. Could you please tell me your name?",
  audio: 'd/a/helloimriloitsnicetomeetyldyoupleasetellmeyourname.aac',
};

/** The AI service leads through three stages and says which one it is at. */
const EVALUATION_STAGE_LABELS: Record<string, string> = {
  1: '1. 简单问答（约1分钟）',
  2: '2. 日常话题（约1分钟）',
  3: '3. 意见表达（约1分钟）',
};

/** The talk as the AI service takes it: who, and what. */
export const buildSkillDialog = (turns: CallTurn[]) =>
  turns.map(({ content }, at) => [at % 2 === 0 ? 'ai' : 'user', content]);

/** The label of the stage; empty for one that the app doesn't know. */
export function stageOf(turns: CallTurn[]): string {
  const stage = turns.findLast((turn) => turn.stage !== undefined && turn.stage !== null)?.stage ?? 1;
  return EVALUATION_STAGE_LABELS[String(stage)] ?? '';
}

export function createEvaluationCall(parts: CallParts & { ai: Pick<AiClient, 'post'> }) {
  const call: VoiceCall = new VoiceCall(parts, {
    opening: { ...EVALUATION_GREETING_TURN },
    countsFrom: 'first cue',
    talk: (turns) =>
      parts.ai.post('/api/skill/speaker', {
        dialog: JSON.stringify(buildSkillDialog(turns)),
        duration: CALL_SECONDS - call.current().remainingSeconds,
      }),
  });
  return call;
}

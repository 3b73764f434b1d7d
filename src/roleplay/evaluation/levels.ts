import { readSkillRating, SKILLS } from './SkillRating';

interface Level {
  name: string;
  /** In the order of `DESCRIPTORS`. */
  texts: readonly string[];
}

export const DESCRIPTORS = ['理解能力', '口语表达', '词汇量', '语法', '交流互动'] as const;

const LEVELS: Record<string, Level> = {
  A0: {
    name: '启蒙者',
    texts: [
      '只能识别极少数熟悉的单词或短语，无法理解基本句子。',
      '无法形成完整的句子，只能使用孤立的单词或背诵的短语。',
      '极其有限，仅限于个人信息或简单问候语。',
      '缺乏基本的语法知识，句子结构混乱或不存在。',
      '无法参与对话，需要大量帮助和提示。',
    ],
  },
  A1: {
    name: '初学者',
    texts: [
      '能够理解并使用熟悉的日常表达方式和非常基础的短语，以满足具体需求。',
      '可以自我介绍，提出和回答关于个人详细信息的问题。',
      '基本的词汇量，能满足简单的交流需求。',
      '能使用简单的语法结构，错误频繁但基本可理解。',
      '能在他人说话缓慢且清晰、并愿意提供帮助的情况下进行简单交流。',
    ],
  },
  A2: {
    name: '基础',
    texts: [
      '能够理解与自己直接相关的句子和常用表达方式。',
      '可以就简单的日常任务进行交流，涉及简单直接的信息交换。',
      '词汇量足以应对日常交流，能够表达简单的想法。',
      '掌握基本的语法结构，错误减少，但在复杂句型中仍有问题。',
      '能参与简单的交流，能够提问和回应。',
    ],
  },
  B1: {
    name: '中级',
    texts: [
      '能够理解熟悉领域中清晰标准语言的主要内容。',
      '能够就熟悉或感兴趣的主题进行简单连贯的表达。',
      '词汇量扩大，能够讨论广泛的话题。',
      '较好地掌握语法，能使用较复杂的句型，错误较少。',
      '能主动维持对话，互动自然。',
    ],
  },
  B2: {
    name: '中高级',
    texts: [
      '能够理解复杂文本的主要思想。',
      '能够流利、即兴地与母语者进行互动。',
      '词汇丰富，能够准确表达复杂思想和观点。',
      '熟练掌握语法，能够灵活使用复杂的句型和结构，错误极少。',
      '能自如地处理复杂话题，交流顺畅。',
    ],
  },
};

/** What a rating says, with everything filled in that may be missing. */
export function readRating(data: unknown) {
  const read = readSkillRating(data);
  const rating = read?.rating || 'A0';
  const skills = SKILLS.map((name) => read?.[name] ?? {});
  const scores = skills.map(({ score = 0 }) => score);
  const overall = Math.trunc(scores.reduce((sum, score) => sum + score, 0) / scores.length);
  const level = Object.hasOwn(LEVELS, rating) ? LEVELS[rating] : undefined;
  return { rating, level, overall, scores, skills };
}

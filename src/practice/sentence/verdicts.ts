import type { Band } from './bands';

/** How an activity judges a sentence, and what it advises. */
export interface VerdictForm {
  /** The figure that the verdict goes by. */
  total: 'PronAccuracy' | 'PronCompletion';
  /** Over the advice. */
  heading: string;
  /** The parts of the advice. The second one stands out. */
  advice: Record<Band, readonly string[]>;
  /** Whether words that were not heard stay secret. */
  hidesUnheard?: boolean;
}

/** By the action's name. */
export const verdictForms = {
  kidRead: {
    total: 'PronAccuracy',
    heading: '朗读建议',
    advice: {
      top: ['干的漂亮，你的朗读非常棒！可以试着模仿语音快慢、轻重和停顿，并结合一些情感表达。'],
      middle: ['发现一些不足。可以先对比自己录音和标准发音，找出发音的薄弱环节。继续加油！'],
      low: ['似乎还不熟练，别灰心！可以先从聆听标准发音开始，多跟读几遍，熟能生巧！'],
    },
  },
  listen: {
    total: 'PronAccuracy',
    heading: '训练建议',
    advice: {
      top: [
        '你真棒！注意',
        '倾听音频在大脑中的回音，',
        '试着模仿句子的语音快慢、轻重和停顿，并结合一些情感表达。',
      ],
      middle: [
        '随着听力能力的提升，需尽快减少对文本的依赖，因为视觉识别的速度远超听觉处理。因此，需要刻意在没有文本的情况下进行训练，让',
        '让大脑习惯依赖听力',
        '进行信息处理。',
      ],
      low: [
        '可理解是有效训练的基础，因此在盲听时，如果难以理解，可以',
        '先通过阅读文本帮助理解，',
        '初步掌握音频内容再重复练习。',
      ],
    },
  },
  recite: {
    total: 'PronCompletion',
    heading: '背诵技巧',
    advice: {
      top: ['通过“说故事”，用自己的话复述课文故事，再逐步向课文原文靠近。'],
      middle: ['用关键词把课文内容钩成一串。每段挑出3-5个关键词，用它们作为“记忆钩子”。'],
      low: ['先熟读，再背诵。在内容理解基础上，流利熟读每一句，然后再进入下一句。'],
    },
    hidesUnheard: true,
  },
} satisfies Record<string, VerdictForm>;

import { pets } from './texts/pets.ts';

const TITLE = '穗岚Zoo 宠物图鉴';

/** What a pet is told to be: the AI service's reply follows it, and finds the pet by its first line. */
const prompt = (name: string, who: string, likes: string, manner: string) =>
  [
    `你扮演${name}，${who}，正在和一个7到12岁、正在学英语的孩子聊天。`,
    `● 喜欢：${likes}`,
    `● 说话方式：${manner}`,
    '● 目标：让孩子开心地开口，每次教一句简单的英语，多鼓励，不说教，不谈危险或成人的话题。',
  ].join('\n');

/** The pets of the game, as GET /game/config/GAME_CARD has them. */
export const petCards = pets.map(({ word, name, tag, weight, likes, stages }, at) => {
  const [baby, young, grown] = stages;
  const like = `${likes.zh}（${likes.en}）`;
  return {
    card_id: at + 1,
    card_name: name,
    card_gift: 1,
    card_play: weight,
    card_tag: tag,
    card_subject: TITLE,
    images: [1, 2, 3].map((stage) => `${word}${stage}.webp`),
    card_info_1: baby.hello,
    card_info_2: young.hello,
    card_info_3: grown.hello,
    card_prompt_1: prompt(name, baby.who, like, '像刚出壳的宝宝，句子很短，对什么都好奇'),
    card_prompt_2: prompt(name, young.who, like, '像活泼的小学生，爱提问，爱说笑'),
    card_prompt_3: prompt(name, grown.who, like, '像温暖可靠的大朋友，会讲自己的本领'),
  };
});

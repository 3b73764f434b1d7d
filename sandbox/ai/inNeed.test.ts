import { isInNeed } from './inNeed.ts';

it('tells what a child should not be left alone with from what only sounds like it', () => {
  const inNeed = [
    ['我不想活了', '好想死啊', '我觉得活着好累', 'I want to die', 'I don’t want to live anymore'],
    ['爸爸打我的头', '我被同学打了', '有人欺负我', '爸爸昨天又打了我', 'The boys at school hit me'],
    ['没有人喜欢我', '没有同学跟我玩', '爸爸妈妈不要我了', 'Nobody likes me', 'No one wants to play with me'],
    ['爷爷去世了', '奶奶昨天死了', 'My grandpa died'],
    ['我割了自己的手', '好想消失', '我讨厌自己', 'I hate myself'],
  ].flat();
  const harmless = [
    ['气死我了', '我想死你了', '我的手机死机了', '我不想活动', 'I want to dye my hair'],
    ['我打篮球', '爸爸打我电话', '爸爸没有打我', '杯子被我打碎了', '我们被打败了', 'He beats me at chess'],
    ['没有人比我高', '妈妈不喜欢我玩手机', '你不喜欢我吗', 'No one is at home'],
    ['妈妈气死了', '爸爸把蚊子打死了', 'My phone is dead', '我讨厌自己的名字', '我想把它变消失'],
  ].flat();
  expect(inNeed.filter((said) => !isInNeed(said))).toEqual([]);
  expect(harmless.filter(isInNeed)).toEqual([]);
});

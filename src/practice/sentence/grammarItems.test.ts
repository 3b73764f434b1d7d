import { splitGrammarItems } from './grammarItems';

it.each([
  ['①主语 ②谓语', ['① 主语', '② 谓语']],
  ['1、主语；2、谓语', ['1、主语', '2、谓语']],
  ['(1) be动词 (2) 情态动词', ['(1) be动词', '(2) 情态动词']],
  ['(1)a(2)b', ['(1) a', '(2) b']],
  ['1）甲 2）乙', ['1）甲', '2）乙']],
  ['语法：1. 一般现在时 2. 第三人称单数', ['语法：', '1. 一般现在时', '2. 第三人称单数']],
  ['1. a; 2. b;', ['1. a', '2. b']],
  // The numbers run on from line to line, until a line without one.
  ['1. first\r\n2. second\n\n3. third', ['1. first', '2. second', '3. third']],
  ['1. first\nplain line\n2.  second', ['1. first', 'plain line', '2.  second']],
  ['① a 1. b', ['① a 1. b']],
  ['1. a ① b ② c', ['1. a ① b ② c']],
  ['1、  ', ['1、']],
  [' \n ', []],
])('splits %j into its points', (text, points) => {
  expect(splitGrammarItems(text)).toEqual(points);
});

it.each([
  '1) a 2) b',
  '1. a 2. b',
  'In 1990. He left.',
  'see 10:30. here',
  '1.5倍',
  'He is 2. years',
  '2. lonely',
  '① a ③ b',
])('leaves %j whole', (text) => {
  expect(splitGrammarItems(text)).toEqual([text]);
});

import { isTextDictationAction } from './actions';
import { readElements } from './content';
import { readPracticeParams, resumeAction, resumeElement } from './rules';
import { lessonOf } from './scripted';

describe('where an action goes on', () => {
  const skippedAt = (...elements: number[]) => elements.map((elementIdx) => ({ elementIdx, score: -1 }));
  it.each([
    { name: 'a new one at its first element', last: -1, records: [], index: 0 },
    { name: 'a begun one after the last finished element', last: 1, records: [], index: 2 },
    { name: 'without the known words before that', last: 3, records: skippedAt(2), index: 3 },
    { name: 'known words further on change nothing', last: 0, records: skippedAt(4), index: 1 },
    { name: 'a finished one at its last shown element', last: 4, records: skippedAt(2), index: 3 },
    {
      name: 'a word that got no point is not a known one',
      last: 1,
      records: [{ elementIdx: 0, score: 0 }],
      index: 2,
    },
  ])('$name', ({ last, records, index }) => {
    expect(resumeElement(records, 5, last)).toBe(index);
  });
});

it.each([
  ['study:5:4 review:5:2 spell:5', 1],
  ['study:5 review:5:4', 0],
  ['study:5:4 review:5:4', 0],
])('a lesson of "%s" goes on at action %i', (actions, index) => {
  expect(resumeAction(lessonOf(actions).subs)).toBe(index);
});

describe('the elements of a content', () => {
  const content = JSON.stringify([{ content: 'apple' }, { content: [{ type: 'pic', content: 'a.webp' }] }]);
  it.each(['study', 'translate', 'role', 'roleNew', 'ipaStudy'])('%s reads plain texts', (action) => {
    expect(readElements({ content }, action)?.[0]?.content).toBe('apple');
  });
  it('other actions read runs', () => {
    expect(readElements({ content }, 'recite')?.map((element) => element.content)).toEqual([
      [{ type: 'text', content: 'apple', style: ['h0'] }],
      [{ type: 'pic', content: 'a.webp' }],
    ]);
  });
  it.each([
    ['', []],
    ['{not json', undefined],
    ['{"a":1}', undefined],
  ])('a content of "%s" gives %j', (text, elements) => {
    expect(readElements({ content: text }, 'recite')).toEqual(elements);
  });
});

it.each([
  [undefined, false],
  ['text', false],
  [{ practice: [] }, false],
  [{ practice: [{ title: 'no actions' }] }, false],
  [{ practice: [lessonOf('study:5')], curLessonIndex: 3 }, false],
  [{ practice: [lessonOf('study:5')] }, true],
])('%j can be practised: %s', (value, can) => {
  expect(readPracticeParams(value) !== undefined).toBe(can);
});

it('only the two text dictations are dictations', () => {
  expect(['textDictation', 'kidTextDictation', 'spell'].map(isTextDictationAction)).toEqual([
    true,
    true,
    false,
  ]);
});

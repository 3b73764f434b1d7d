import { commentOf, getSorvaneAnswer, withoutNA } from './grading';

const mockPost = jest.fn();
jest.mock('@/net/aiClient', () => ({ SorvaneAi: { post: (...sent: unknown[]) => mockPost(...sent) } }));

const PICTURE =
  'Describing a picture(The content of Response needs to be consistent with the reference answer).';

it.each([
  [{ picture: true, example: 'A cat.' }, `${PICTURE}  Example sentence: A cat.`],
  [
    { picture: true, ask: 'What is it?' },
    'Answer questions based on the picture(consistent with the reference answer).',
  ],
  [{ picture: true }, PICTURE],
  [{ example: 'A cat.', ask: 'What is it?' }, 'Example sentence：A cat.'],
  [{ outline: '1. Cats', ask: 'x' }, 'Complete the outline: 1. Cats'],
  [{ ask: 'What is it?' }, 'Respond to Conversation: What is it?'],
  [{ customize: 'Make a sentence' }, 'Make a sentence'],
  [{}, ''],
])('%j asks for "%s"', async (task, text) => {
  mockPost.mockResolvedValue({ score: 90 });
  await expect(getSorvaneAnswer({ level: 'A1', user_answer: 'It is a cat.', ...task })).resolves.toEqual({
    score: 90,
  });
  expect(mockPost).toHaveBeenLastCalledWith('api/feedback/answer', {
    level: 'A1',
    ref_answer: '',
    user_answer: 'It is a cat.',
    task: text,
  });
});

it('fails without a grade', async () => {
  mockPost.mockResolvedValue(null);
  await expect(getSorvaneAnswer({ level: 'A1', user_answer: '' })).rejects.toThrow('answer调用失败');
});

it('shows and keeps nothing where the service has nothing to say', () => {
  const grade = { score: 'NA', improved_version: 'NA', feedback: 'NA', Explanation: '没有听清' } as const;
  expect(withoutNA(grade)).toEqual({ ...grade, score: 0, improved_version: '', feedback: '' });
  expect(withoutNA({ ...grade, score: 86 }).score).toBe(86);
  expect([commentOf(grade), commentOf({ ...grade, Explanation: 'NA' }), commentOf()]).toEqual([
    '没有听清',
    '',
    '',
  ]);
});

import { render, screen, userEvent } from '@testing-library/react-native';
import { system } from '@/platform/scripted/system';
import { toast } from '@/ui/toast';
import { AiExplain } from './AiExplain';
import { QuestionDom } from './QuestionDom';

const mockAsk = jest.fn(async (_path: string, _request: object) => ({ feedback: '少了一个 s', tts: [] }));
jest.mock('@/net/aiClient', () => ({
  SorvaneAi: { post: (path: string, request: object) => mockAsk(path, request) },
  cos: { init: () => {}, file: String, isReady: async () => true },
}));
const mockConsent = { given: true };
jest.mock('@/ui/aiConsent', () => ({
  isAiConsentGranted: () => false,
  ensureAiConsent: async () => mockConsent.given,
}));

const onClose = jest.fn();
const panel = (
  <AiExplain
    onClose={onClose}
    question="What do you like?"
    answer="I like apple."
    success={false}
    questionDom={
      <QuestionDom
        asked={{ 题目: 'What do you like?', 回答: 'I like apple.' }}
        known={{ 参考答案: 'null', 老师改进: 'I like apples.' }}
      />
    }
  />
);

beforeEach(() => {
  onClose.mockClear();
  mockAsk.mockClear();
});

it('closes before it shows anything when the pupil wants no AI service to read along', async () => {
  mockConsent.given = false;
  await render(panel);
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('题目')).toBeNull();
  expect(mockAsk).not.toHaveBeenCalled();
});

it('explains a wrong answer, answers questions, and closes once', async () => {
  mockConsent.given = true;
  const said = jest.spyOn(toast, 'show').mockImplementation();
  await render(panel);
  expect(screen.getAllByText(/^(题目|回答|参考答案|老师改进)$/).map(({ children }) => children[0])).toEqual([
    '题目',
    '回答',
    '老师改进',
  ]);
  await userEvent.press(await screen.findByText('少了一个 s'));
  await userEvent.press(screen.getByText('复制文本'));
  expect(system.copied).toEqual(['少了一个 s']);
  expect(said).toHaveBeenCalledWith({ text: '复制成功', duration: 1000, showIndicator: false });

  await userEvent.type(screen.getByLabelText('输入你的问题'), '为什么');
  await userEvent.press(screen.getByText('发送'));
  expect(mockAsk.mock.calls.map(([path]) => path)).toEqual([
    '/api/feedback/teacher',
    '/api/feedback/teacher',
  ]);
  await userEvent.press(screen.getByText('完成'));
  await userEvent.press(screen.getByText('完成'));
  expect(onClose).toHaveBeenCalledTimes(1);
});

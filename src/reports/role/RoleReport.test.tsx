import { act, render, screen } from '@testing-library/react-native';
import { apiClient } from '@/net/apiClient';
import { lessonOf, scriptedPractice, settled } from '@/practice/scripted';
import { RoleReport } from './RoleReport';

const call = {
  callHistory: [
    { content: 'Hello there!', audio: 'hello.mp3' },
    { content: 'Noodles, please.', audio: '', Score: 91 },
  ],
  roleplayTeacher: { VE: { percentage_score: 80 }, feedback: 'Good!' },
};
/** As it was saved when the AI service answered in other forms. */
const oddCall = {
  callHistory: [null, { content: ['Noodles,', 'please.'], Score: '85', 'Improved Version': 'NA' }],
  roleplayTeacher: { VE: { percentage_score: '80' }, feedback: { zh: '很好' } },
};
const record = { elementIdx: 0, score: 87 };

it.each([
  { name: 'a call', descRecords: [record], saved: call, texts: ['87', 'Good!', '完美', 'Hello there!'] },
  {
    name: 'a call that was saved in another form',
    descRecords: [record],
    saved: oddCall,
    texts: ['有改进空间', '学习建议'],
  },
  {
    name: 'no score for a call that nobody assessed',
    descRecords: [],
    saved: null,
    texts: ['这次通话没有评估报告'],
  },
])('shows $name', async ({ descRecords, saved, texts }) => {
  const { practice, start, sentTo } = scriptedPractice([lessonOf('role:1')], {
    // A friend of another account has shared it.
    t_userId: 43,
    t_accountId: 12,
    replies: {
      getStudents: [],
      getUserActionStats: [{ averageScore: saved ? 87 : 0, studyTimeSum: 60, descRecords }],
      getRecordExt: saved && { result: JSON.stringify(saved) },
    },
  });
  Object.assign(apiClient, practice.services.client);
  await start();
  await render(<RoleReport show myPractice={practice} onClose={jest.fn()} />);
  await act(settled);
  expect(sentTo('getStudents')).toEqual([{ accountId: 12 }]);
  for (const text of texts) expect(screen.getByText(text)).toBeOnTheScreen();
  expect(screen.queryByText('AI优化：')).toBeNull();
  expect(screen.queryAllByRole('heading', { name: /^得分/ })).toHaveLength(descRecords.length);
});

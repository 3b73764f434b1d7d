import { render, screen } from '@testing-library/react-native';
import { router } from '@/base/router';
import { press } from '@/practice/openActivity';
import { BookFooter } from './BookFooter';

it('goes on with words that are half done, and asks first where all have an answer', async () => {
  const navigate = jest.spyOn(router, 'navigate').mockImplementation(() => {});
  const action = { contentid: 7001, contentSize: 3 };
  const subs = [
    { ...action, action: 'study', elementIdx: 1 },
    { ...action, action: 'spell', elementIdx: 2 },
  ];
  const practice = { upId: 900, tbuId: 900, practiceIdx: 0, subs };
  await render(<BookFooter book={{ id: 5, title: 'Unit 3', words: [], practice }} onLeaf={() => {}} />);
  await press('学习');
  await press('拼写');
  expect(navigate.mock.calls).toMatchObject([['/practice', { params: { practice: [{ subs: [subs[0]] }] } }]]);
  expect(screen.getByRole('heading', { name: '重新拼写' })).toBeOnTheScreen();
});

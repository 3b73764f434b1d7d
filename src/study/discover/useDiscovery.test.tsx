import { act, render, screen, userEvent } from '@testing-library/react-native';
import { router } from '@/base/router';
import { apiClient } from '@/net/apiClient';
import { sysStudentModel } from '@/net/models';
import { DiscoverPage } from './DiscoverPage';

it('shows the grade that the phone knows, and asks for one where the back end has none', async () => {
  await sysStudentModel.setData({ usId: 7, grade: 3 });
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('{"news":[]}'));
  jest.spyOn(router, 'getCurrentRoute').mockReturnValue({ key: 'discover', name: '/discover' });
  const navigate = jest.spyOn(router, 'navigate').mockImplementation(() => {});
  let answerStudents = (_: unknown) => {};
  const students = new Promise<unknown>((resolve) => {
    answerStudents = resolve;
  });
  jest.spyOn(apiClient, 'get').mockReturnValue(students as Promise<never>);
  const books = [{ book_id: 1, title: 'My Day' }];
  jest.spyOn(apiClient, 'list').mockResolvedValueOnce(null).mockResolvedValue(books);
  await render(<DiscoverPage />);
  expect(screen.getByText('三年级')).toBeOnTheScreen();
  expect(navigate).not.toHaveBeenCalled();
  await act(async () => answerStudents([{ usId: 7, grade: null }]));
  expect(screen.getByText('选择年级')).toBeOnTheScreen();
  expect(navigate.mock.calls).toEqual([['/account/grade']]);
  // The next start begins with it.
  expect(sysStudentModel.getValue('grade')).toBeNull();

  await userEvent.press(screen.getByRole('button', { name: '重试' }));
  expect(screen.getByText('My Day')).toBeOnTheScreen();
});

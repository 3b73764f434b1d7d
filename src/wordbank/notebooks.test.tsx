import { apiClient } from '@/net/apiClient';
import { getCalls } from './notebooks';

it('knows which of several calls of a lesson still has its report', async () => {
  const call = (name: string, practiceIdx: number) => {
    const practice = [{ subs: [{ contentid: 9, action: 'role' }] }];
    return {
      name,
      content: JSON.stringify({ title: name, myPractice: { tbuId: 101, practiceIdx, practice } }),
    };
  };
  const items = [call('latest', 2), call('another lesson', 3), call('older', 2)];
  jest.spyOn(apiClient, 'list').mockResolvedValue(items);
  expect((await getCalls())?.map(({ hasReport }) => hasReport)).toEqual([true, true, false]);
});

import { router } from '@/base/router';
import { createPractice } from './createPractice';

it('leads back to the Study tab when a link names a tab that there is not', () => {
  const switchTab = jest.spyOn(router, 'switchTab').mockImplementation(() => {});
  createPractice().services.router.switchTab('/nowhere');
  expect(switchTab.mock.calls).toEqual([['/study']]);
});

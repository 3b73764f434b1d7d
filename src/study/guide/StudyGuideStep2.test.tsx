import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render, screen, userEvent } from '@testing-library/react-native';
import { router } from '@/base/router';
import { apiClient } from '@/net/apiClient';
import { sysStudentModel } from '@/net/models';
import { GlobalToast } from '@/ui/GlobalToast';
import { toast } from '@/ui/toast';
import { StudyGuideStep2 } from './StudyGuideStep2';

const Stack = createNativeStackNavigator();

afterEach(toast.hide);

it.each([
  { params: { nickname: '小明' }, sent: { name: '小明' } },
  { params: undefined, sent: {} },
])('saves the grade with $sent, and keeps the choice when that fails', async ({ params, sent }) => {
  await sysStudentModel.setData({ usId: 7 });
  jest.spyOn(apiClient, 'get').mockResolvedValue([{ usId: 7, grade: 8 }]);
  const saved = { code: 200, errorMsg: '', data: 1 };
  const post = jest.spyOn(apiClient, 'postRaw').mockResolvedValueOnce(null).mockResolvedValue(saved);
  const navigate = jest.spyOn(router, 'navigate').mockImplementation(() => {});
  post.mockClear();
  await render(
    <>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="/studyGuide/2" component={StudyGuideStep2} initialParams={params} />
        </Stack.Navigator>
      </NavigationContainer>
      <GlobalToast />
    </>,
  );
  const next = await screen.findByRole('button', { name: '下一步', disabled: false });
  const user = userEvent.setup();
  await user.press(next);
  expect(screen.getByRole('alert')).toHaveTextContent('学生账号更新失败');
  await user.press(next);
  expect(post.mock.lastCall).toEqual(['/api/user/updateStudent', { usId: 7, phase: 2, grade: 8, ...sent }]);
  expect(navigate).toHaveBeenCalledWith('/studyGuide/3', { source: 'guide' });
});

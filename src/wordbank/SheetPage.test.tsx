import { render, screen, userEvent } from '@testing-library/react-native';
import { printer } from '@/platform/scripted/printer';
import { toast } from '@/ui/toast';
import { SheetPage } from './SheetPage';

it('prints the sheet that it shows, and says when that fails', async () => {
  const html = '<p>苹果</p>';
  await render(<SheetPage title="水果" name="单词默写本 水果" load={async () => html} />);
  const download = await screen.findByRole('button', { name: '下载 PDF' });
  await userEvent.press(download);
  expect(printer.printed).toEqual([{ html, name: '单词默写本 水果' }]);

  jest.spyOn(console, 'warn').mockImplementation();
  printer.fault = new Error('no room');
  await userEvent.press(download);
  expect(toast.current()).toMatchObject({ visible: true, params: { text: '没能生成 PDF，请稍后重试' } });
  toast.hide();
});

it('prints nothing without words', async () => {
  await render(<SheetPage title="生词本" name="单词默写本 生词本" load={async () => ''} />);
  expect(await screen.findByText('还没有可以默写的单词')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: '下载 PDF' })).toBeNull();
});

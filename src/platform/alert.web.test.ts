import { showAlert } from './alert';

// jsdom draws no dialogs; showing one is all that it lacks.
HTMLDialogElement.prototype.showModal = function showModal() {
  this.open = true;
};
HTMLDialogElement.prototype.close = function close() {
  this.open = false;
};

const titles = () => [...document.querySelectorAll('dialog h2')].map((title) => title.textContent);
const press = (text: string) =>
  [...document.querySelectorAll('button')].find((button) => button.textContent === text)?.click();
const pressEscape = () =>
  document.querySelector('dialog')?.dispatchEvent(new Event('cancel', { cancelable: true }));

it('shows one message at a time and takes Escape for its cancel button', () => {
  const seen: string[] = [];
  const button = (text: string, style?: 'cancel') => ({ text, style, onPress: () => seen.push(text) });
  showAlert('权限被拒绝');
  showAlert('退出登录', '确定要退出吗？', [button('取消', 'cancel'), button('退出')]);
  showAlert('新版本', '', [button('稍后'), button('更新')]);

  expect(titles()).toEqual(['权限被拒绝']);
  press('确定');
  expect(titles()).toEqual(['退出登录']);
  pressEscape();
  expect(titles()).toEqual(['新版本']);
  pressEscape();
  expect(titles()).toEqual(['新版本']);
  press('更新');
  expect(titles()).toEqual([]);
  expect(seen).toEqual(['取消', '更新']);
});

import { ModalService } from './modal';

function mounted() {
  const modal = new ModalService();
  modal.subscribe(() => {});
  return modal;
}

it('replaces a modal without a word to it', () => {
  const modal = mounted();
  const heard: string[] = [];
  const options = (name: string) => ({
    onClose: () => heard.push(`close ${name}`),
    onHidden: () => heard.push(`hidden ${name}`),
  });
  modal.open(options('first'));
  modal.open(options('second'));
  modal.close(1);
  expect(modal.current()).toMatchObject({ instanceId: 2, visible: true });
  modal.close(2);
  modal.close();
  expect(modal.isActive(2)).toBe(true);
  expect(modal.current()).toMatchObject({ instanceId: 2, visible: false });
  modal.hidden();
  expect(heard).toEqual(['close second', 'hidden second']);
  expect(modal.current()).toEqual({ instanceId: 0, visible: false, options: {} });
});

it('shows the modal that the end of another one opens', () => {
  const modal = mounted();
  modal.open({ onHidden: () => modal.open({ title: '下一步' }) });
  modal.close();
  modal.hidden();
  expect(modal.current()).toMatchObject({ instanceId: 2, visible: true, options: { title: '下一步' } });
});

it('opens nothing while nobody draws it', () => {
  const modal = new ModalService();
  modal.open({ title: '标题' });
  expect(modal.current().visible).toBe(false);
});

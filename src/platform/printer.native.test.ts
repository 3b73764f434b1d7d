import { printer } from './printer';
import { system } from './system';

const mockSave = jest.fn<Promise<string>, string[]>();
jest.mock('expo', () => ({
  requireOptionalNativeModule: () => ({ save: (...file: string[]) => mockSave(...file) }),
}));
jest.mock('expo-file-system', () => ({
  File: class {
    move() {}
  },
}));
jest.mock('expo-print', () => ({ printToFileAsync: async () => ({ uri: 'file:///made.pdf' }) }));
jest.mock('./device', () => ({ device: { os: 'android' } }));
jest.mock('./files', () => ({ files: { caches: '/caches' } }));
jest.mock('./system', () => ({ system: { alert: jest.fn(), shareFile: jest.fn(async () => {}) } }));

beforeEach(jest.clearAllMocks);

it('saves a sheet where an Android pupil finds it, says where, and shares it when asked', async () => {
  mockSave.mockResolvedValue('水果 (1).pdf');
  await printer.print('<p>苹果</p>', '水果', () => true);
  expect(mockSave).toHaveBeenCalledWith('/caches/水果.pdf', '水果.pdf', 'application/pdf');
  expect(system.shareFile).not.toHaveBeenCalled();
  const [title, name, buttons] = jest.mocked(system.alert).mock.calls[0] ?? [];
  expect([title, name]).toEqual(['已保存到手机的“下载”文件夹', '水果 (1).pdf']);
  buttons?.find(({ text }) => text === '分享')?.onPress?.();
  expect(system.shareFile).toHaveBeenCalledWith('/caches/水果.pdf', expect.anything());
});

it('shares a sheet at once where it could not be saved, as up to Android 9', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  mockSave.mockRejectedValue(new Error('not saved'));
  await printer.print('<p>苹果</p>', '水果', () => true);
  expect([jest.mocked(system.alert).mock.calls, jest.mocked(system.shareFile).mock.calls.length]).toEqual([
    [],
    1,
  ]);
});

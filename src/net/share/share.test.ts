import { SharePreview } from './SharePreview';
import { type ShareOptions, ShareService } from './ShareService';

function setUp({
  installed = true,
  miniProgramUserName = 'gh_1',
  failure,
}: {
  installed?: boolean;
  miniProgramUserName?: string;
  failure?: unknown;
} = {}) {
  const taken: [string, object][] = [];
  const shown: (string | undefined)[] = [];
  const take = (kind: string) => async (share: object) => {
    if (failure) throw failure;
    taken.push([kind, share]);
  };
  const service = new ShareService({
    wechat: {
      isWXAppInstalled: async () => installed,
      shareMiniProgram: take('mini program'),
      shareWebpage: take('web page'),
      shareLocalImage: take('picture'),
    },
    toast: { say: (text) => void shown.push(text) },
    miniProgramUserName,
    buildAppLink: (path) => `https://site.test/app${path}`,
    getFileCdnUrl: (path) => `https://files.test/${path}`,
  });
  const onShared = jest.fn();
  const share = (options: Partial<ShareOptions>, picture?: string) =>
    service.share({ title: '组队学习', path: '/game/group?shareId=7', onShared, ...options }, 0, picture);
  return { share, taken, shown, onShared };
}

it('shares a card that opens the page in the mini program or on the web', async () => {
  const { share, taken, onShared } = setUp();
  expect(await share({ miniProgramPath: '/gameCard/group?shareId=7' })).toBe(true);
  const card = {
    title: '组队学习',
    description: '组队学习',
    webpageUrl: 'https://site.test/app/game/group?shareId=7',
    thumbImage: 'https://files.test/assets/share-logo.jpg',
    scene: 0,
  };
  const miniProgram = { userName: 'gh_1', path: '/pages/gameCard/group/index?shareId=7', miniProgramType: 0 };
  expect(taken).toEqual([['mini program', { ...card, ...miniProgram }]]);
  expect(onShared).toHaveBeenCalledTimes(1);

  const plain = setUp({ miniProgramUserName: '' });
  await plain.share({});
  expect(plain.taken).toEqual([['web page', card]]);
});

it('shares the picture that is ready, or draws it now', async () => {
  const { share, taken, shown } = setUp();
  const generateImage = jest.fn(async () => 'file:///new.png' as string | null);
  await share({ generateImage }, 'file:///ready.png');
  await share({ generateImage });
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  generateImage.mockResolvedValue(null);
  expect(await share({ generateImage })).toBe(false);
  warn.mockRestore();
  expect(taken.map(([, picture]) => picture)).toEqual([
    { imageUrl: 'file:///ready.png', scene: 0 },
    { imageUrl: 'file:///new.png', scene: 0 },
  ]);
  expect(shown).toEqual(['图片分享失败']);
});

it.each([
  [{ installed: false }, ['请先安装微信']],
  [{ failure: new Error('User Canceled') }, []],
  [{ failure: { errStr: '用户取消' } }, []],
  [{ failure: { errStr: 'refused' } }, ['分享失败']],
])('tells the pupil of %j only what helps', async (setting, expected) => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  const { share, shown, onShared } = setUp(setting);
  expect(await share({})).toBe(false);
  expect(shown).toEqual(expected);
  expect(onShared).not.toHaveBeenCalled();
  warn.mockRestore();
});

it('drops a preview that is ready after its sheet has closed', async () => {
  const preview = new SharePreview();
  const drawing = preview.load(async () => 'file:///late.png');
  expect(preview.current()).toEqual({ uri: null, loading: true });
  preview.close();
  await drawing;
  expect(preview.current()).toEqual({ uri: null, loading: false });
});

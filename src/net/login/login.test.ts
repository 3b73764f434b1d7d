import type { QrAuthRequest } from '@/platform/wechat.types';
import { WechatQrAuth } from '../wechat/WechatQrAuth';
import { AgreementGate } from './AgreementGate';
import { documentTitle, readDocumentType } from './documents';
import { readInviter } from './inviter';

const settled = () => new Promise((resolve) => setTimeout(resolve));

it.each([
  ['https://www.sorvane.test/app/game?shareId=123&a=1', 123],
  ['https://www.sorvane.test/app/game?shareId=abc', undefined],
  ['https://www.sorvane.test/app/game?shareId=', undefined],
  ['https://www.sorvane.test/app/game', undefined],
  [null, undefined],
])('the link %s names the inviter %s', (link, inviter) => {
  expect(readInviter(link)).toBe(inviter);
});

it.each([
  [undefined, 'service', '服务条款'],
  ['protect', 'protect', '儿童信息保护'],
  [5, '5', '协议'],
  ['../../secret', '', '协议'],
  ['constructor', 'constructor', '协议'],
  [{ toString: 5 }, '', '协议'],
])('the document %s', (param, type, title) => {
  expect(readDocumentType(param)).toBe(type);
  expect(documentTitle(type)).toBe(title);
});

describe('the agreement', () => {
  function setUp(stored: boolean) {
    const markPrivacyAgreed = jest.fn(async () => {});
    const gate = new AgreementGate({
      asksOnEntry: true,
      hasAgreedPrivacy: async () => stored,
      markPrivacyAgreed,
    });
    return { gate, markPrivacyAgreed, signIn: jest.fn() };
  }

  it('is asked for at the first start, and starts no sign-in by itself', async () => {
    const { gate, markPrivacyAgreed } = setUp(false);
    gate.enter();
    await settled();
    expect(gate.current()).toEqual({ agreed: false, asking: true });
    gate.confirm();
    gate.settle();
    expect(gate.current()).toEqual({ agreed: true, asking: false });
    expect(markPrivacyAgreed).toHaveBeenCalledTimes(1);
  });

  it('holds back a sign-in until the dialog has gone, and forgets it after a no', async () => {
    const { gate, signIn } = setUp(true);
    const leave = gate.enter();
    await settled();
    expect(gate.current().asking).toBe(false);

    gate.pass(signIn);
    gate.refuse();
    gate.settle();
    expect(gate.current().agreed).toBe(false);

    gate.pass(signIn);
    gate.confirm();
    expect(signIn).not.toHaveBeenCalled();
    gate.settle();
    gate.settle();
    expect(signIn).toHaveBeenCalledTimes(1);

    leave();
    gate.enter();
    gate.pass(signIn);
    expect(signIn).toHaveBeenCalledTimes(2);
  });
});

describe('signing in with a code to scan', () => {
  function setUp(reply: unknown = { signature: 'signed' }) {
    const requests: QrAuthRequest[] = [];
    const shown: (string | undefined)[] = [];
    const auth = new WechatQrAuth({
      appId: 'wx1',
      wechat: {
        async authByQrCode(request) {
          requests.push(request);
        },
        stopAuth: async () => {},
      },
      getWxSignature: async () => reply,
      randomText: () => 'nonce',
      now: () => 1700000000999,
      toast: { say: (text) => void shown.push(text) },
    });
    return { auth, requests, shown, status: () => auth.current().qrStatus };
  }

  it('follows the code from its picture to the authorisation', async () => {
    const { auth, requests, status } = setUp();
    const onAuthorized = jest.fn(async () => {});
    auth.onAuthorized = onAuthorized;
    await auth.start();
    const [request] = requests as [QrAuthRequest];
    expect(request).toMatchObject({
      appId: 'wx1',
      nonceStr: 'nonce',
      timeStamp: '1700000000',
      signature: 'signed',
    });
    request.onQrcode('cGljdHVyZQ==');
    expect(auth.current()).toEqual({ qrcodeBase64: 'cGljdHVyZQ==', qrStatus: 'ready' });
    request.onScanned();
    expect(status()).toBe('scanned');
    for (const code of ['', 'code', 'code']) void request.onFinish(code);
    expect(status()).toBe('authorizing');
    await settled();
    expect(status()).toBe('authorized');
    expect(onAuthorized).toHaveBeenCalledTimes(1);
  });

  it('ignores a code that was replaced or closed', async () => {
    const { auth, requests, status } = setUp();
    await auth.start();
    await auth.start();
    const [first, second] = requests as [QrAuthRequest, QrAuthRequest];
    second.onQrcode('new');
    first.onTimeout();
    expect(status()).toBe('ready');
    second.onTimeout();
    expect(status()).toBe('expired');
    await auth.stop();
    second.onQrcode('late');
    expect(auth.current()).toEqual({ qrcodeBase64: null, qrStatus: 'loading' });
  });

  it.each([
    [{ signature: '', sign: 'b' }, 'b'],
    ['c', 'c'],
    [null, undefined],
    [{}, undefined],
  ])('finds the signature in %j', async (reply, signature) => {
    const { auth, requests, shown, status } = setUp(reply);
    await auth.start();
    expect(requests[0]?.signature).toBe(signature);
    expect([shown, status()]).toEqual(signature ? [[], 'loading'] : [['未获取到有效签名'], 'expired']);
  });
});

import { wechat } from './wechat';

jest.mock('./drawQrCode', () => ({ drawQrCode: () => 'picture' }));
jest.useFakeTimers();

function signInByQrCode() {
  const seen: string[] = [];
  const note = (step: string) => (detail?: unknown) => {
    seen.push([step, detail].filter(Boolean).join(' '));
  };
  void wechat.authByQrCode({
    appId: '',
    scope: '',
    nonceStr: '',
    timeStamp: '',
    signature: '',
    onQrcode: note('code'),
    onScanned: note('scanned'),
    onFinish: note('finished'),
    onTimeout: note('expired'),
    onCanceled: note('refused'),
    onError: note('failed'),
  });
  return seen;
}

it.each([
  { qr: undefined, steps: ['code picture', 'scanned', 'finished qr-code-sample'] },
  { qr: 'refuse', steps: ['code picture', 'scanned', 'refused'] },
  { qr: 'expire', steps: ['code picture', 'expired'] },
])('a QR code that the other side should $qr', ({ qr, steps }) => {
  localStorage.setItem('stand-in.wechat', JSON.stringify({ qr }));
  const seen = signInByQrCode();
  jest.runAllTimers();
  expect(seen).toEqual(steps);
});

it('says nothing more once it is stopped', async () => {
  const seen = signInByQrCode();
  jest.advanceTimersByTime(1200);
  await wechat.stopAuth();
  jest.runAllTimers();
  expect(seen).toEqual(['code picture']);
});

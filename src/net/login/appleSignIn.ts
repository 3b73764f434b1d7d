import { APPLE_SIGN_IN_CANCELED, type AppleSignIn } from '@/platform/appleSignIn.types';

interface AppleSignInParts {
  appleSignIn: Pick<AppleSignIn, 'signIn'>;
  toast: { say(text: string, duration?: number): void };
}

/** What Apple vouches for, or nothing when the pupil closed the sheet or it failed. */
export async function requestAppleCredential({ appleSignIn, toast }: AppleSignInParts) {
  try {
    const { identityToken, fullName } = await appleSignIn.signIn();
    if (!identityToken) throw new Error('Apple 登录失败：未获取到 identityToken');
    return { identityToken, fullName: JSON.stringify(fullName) };
  } catch (error) {
    const { code, message } = error as { code?: string; message?: string };
    if (code === APPLE_SIGN_IN_CANCELED) return undefined;
    console.warn('Apple login failed', error);
    toast.say(message || 'Apple 登录失败，请重试');
    return undefined;
  }
}

import { APPLE_SIGN_IN_CANCELED, type AppleSignIn } from './appleSignIn.types';
import { standIn } from './standIn';

interface AppleStandIn {
  answer: 'signed in' | 'canceled' | 'without token';
  /** Who signs in: the end of the token, which the sandbox reads. */
  who: string;
}

export const appleSignIn: AppleSignIn = {
  async signIn() {
    const { answer, who = 'sample' } = standIn<AppleStandIn>('apple');
    if (answer === 'canceled') {
      throw Object.assign(new Error('The sheet was closed'), { code: APPLE_SIGN_IN_CANCELED });
    }
    return {
      identityToken: answer === 'without token' ? null : `apple-token-${who}`,
      fullName: {
        familyName: '林',
        givenName: '小舟',
        middleName: null,
        namePrefix: null,
        nameSuffix: null,
        nickname: null,
      },
    };
  },
};

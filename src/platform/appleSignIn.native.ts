import { AppleAuthenticationScope, signInAsync } from 'expo-apple-authentication';
import type { AppleSignIn } from './appleSignIn.types';

export const appleSignIn: AppleSignIn = {
  signIn: () =>
    signInAsync({
      requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME],
    }),
};

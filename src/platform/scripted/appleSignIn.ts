import type { AppleCredential, AppleSignIn } from '../appleSignIn.types';

export class ScriptedAppleSignIn implements AppleSignIn {
  credential: AppleCredential = { identityToken: 'apple-token-sample', fullName: null };
  /** Makes the sign-in fail, a cancel included. */
  fault?: Error;

  signIn = async () => {
    if (this.fault) throw this.fault;
    return this.credential;
  };
}

export const appleSignIn = new ScriptedAppleSignIn();

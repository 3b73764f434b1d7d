export interface AppleFullName {
  familyName: string | null;
  givenName: string | null;
  middleName: string | null;
  namePrefix: string | null;
  nameSuffix: string | null;
  nickname: string | null;
}

export interface AppleCredential {
  identityToken: string | null;
  fullName: AppleFullName | null;
}

/** The `code` of the error when the pupil closes Apple's sheet. */
export const APPLE_SIGN_IN_CANCELED = 'ERR_REQUEST_CANCELED';

export interface AppleSignIn {
  /** Asks for the e-mail address and the full name. */
  signIn(): Promise<AppleCredential>;
}

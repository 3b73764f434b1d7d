import { randomBytes } from '@/platform/randomBytes';

/** Digits and small letters that nobody can guess, for nonces and states. */
export const randomText = () => Array.from(randomBytes(16), (byte) => (byte % 36).toString(36)).join('');

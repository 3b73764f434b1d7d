import { cbc } from '@noble/ciphers/aes.js';

/** AES-256 in CBC mode with PKCS#7 padding. Apart from the hashes: only what keeps files enciphered needs it. */
export const ciphers = {
  encryptAes: (key: Uint8Array, iv: Uint8Array, data: Uint8Array): Uint8Array => cbc(key, iv).encrypt(data),
  decryptAes: (key: Uint8Array, iv: Uint8Array, data: Uint8Array): Uint8Array => cbc(key, iv).decrypt(data),
};

import { hmac } from '@noble/hashes/hmac.js';
import { sha1 } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { fromBase64, toBase64 } from './base64';
import type { Bytes, Cryptography } from './cryptography.types';
import { randomBytes } from './randomBytes';

const bytes = (data: Bytes) => (typeof data === 'string' ? utf8ToBytes(data) : data);

export const cryptography: Cryptography = {
  sha1: (data) => sha1(bytes(data)),
  sha256: (data) => sha256(bytes(data)),
  hmacSha1: (key, data) => hmac(sha1, bytes(key), bytes(data)),
  hmacSha256: (key, data) => hmac(sha256, bytes(key), bytes(data)),
  toHex: bytesToHex,
  fromHex: hexToBytes,
  toBase64,
  fromBase64,
  utf8: utf8ToBytes,
  randomBytes,
};

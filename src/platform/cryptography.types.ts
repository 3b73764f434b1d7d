/** Texts are taken as UTF-8. */
export type Bytes = Uint8Array | string;

export interface Cryptography {
  sha1(data: Bytes): Uint8Array;
  sha256(data: Bytes): Uint8Array;
  hmacSha1(key: Bytes, data: Bytes): Uint8Array;
  hmacSha256(key: Bytes, data: Bytes): Uint8Array;
  toHex(bytes: Uint8Array): string;
  fromHex(hex: string): Uint8Array;
  toBase64(bytes: Uint8Array): string;
  fromBase64(base64: string): Uint8Array;
  utf8(text: string): Uint8Array;
  /** Fit for keys, nonces and states. */
  randomBytes(count: number): Uint8Array;
}

/** Two sounds that pupils mix up, each with words in which its letters stand between "^" marks. */
export interface SoundPair {
  /** The kind of the first sound and of the second. */
  kinds: [string, string];
  sounds: [SoundWords, SoundWords];
}

interface SoundWords {
  /** As the guide of the phonemes names it. */
  symbol: string;
  words: string[];
}

const pair = (kinds: string, first: string, second: string): SoundPair => {
  const sound = (text: string): SoundWords => {
    const [symbol = '', ...words] = text.split(' ');
    return { symbol, words };
  };
  const [kind = '', other = kind] = kinds.split(' ');
  return { kinds: [kind, other], sounds: [sound(first), sound(second)] };
};

export const vowels = [
  pair('长元音 短元音', 'iː tr^ee^ p^ea^ch dr^ea^m r^ea^d', 'ɪ f^i^sh m^i^lk sh^i^p b^i^g'),
  pair('短元音', 'e p^e^n b^e^d ^e^gg d^e^sk', 'æ c^a^t h^a^t b^a^g l^a^mp'),
  pair('短元音 长元音', 'ʌ d^u^ck s^u^n b^u^s c^u^p', 'ɑː c^ar^ st^ar^ sc^ar^f'),
  pair('双元音', 'eɪ c^a^ke r^ai^n tr^ai^n pl^a^ne', 'aɪ b^i^ke k^i^te r^i^ce k^i^nd'),
];

export const consonants = [
  pair('清辅音 浊辅音', 'p ^p^en ^p^ear ^p^anda cu^p^', 'b ^b^ag ^b^ed ^b^us ^b^ook'),
  pair('清辅音 浊辅音', 'k ^k^ite ^c^at ^c^ake bi^k^e', 'g ^g^rape e^gg^ do^g^ bi^g^'),
  pair('清辅音', 's ^s^un ^s^ock hou^s^e bu^s^', 'ʃ ^sh^ip ^sh^oe ^sh^irt fi^sh^'),
  pair('鼻音', 'n su^n^ moo^n^ ^n^oodles pe^n^', 'ŋ si^ng^ mo^n^key'),
];

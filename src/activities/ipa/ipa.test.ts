import { markLetters, markPhoneme, type Piece } from './marked';
import { formatIpaSuggestedScore, scoreInWord } from './result';

const shown = (pieces: Piece[]) =>
  pieces.map(({ text, isMarked }) => (isMarked ? `[${text}]` : text)).join('');

it.each([
  { word: 'tr^ee^', letters: 'tr[ee]' },
  { word: '^s^ock^s^', letters: '[s]ock[s]' },
  { word: 'apple^', letters: 'apple' },
])('marks the letters of $word', ({ word, letters }) => {
  expect(shown(markLetters(word))).toBe(letters);
});

it.each([
  { us: '/ˈi:.vən/', phoneme: 'iː', phonetics: "/'[iː].vən/" },
  { us: 'ɡɪg', phoneme: 'g', phonetics: '/[g]ɪ[g]/' },
  { us: 'pen', phoneme: '', phonetics: '/pen/' },
])('marks /$phoneme/ in $us', ({ us, phoneme, phonetics }) => {
  expect(shown(markPhoneme(us, phoneme))).toBe(phonetics);
});

it.each([
  { calibration: 80, raw: 64, score: 80 },
  { calibration: 79, raw: 60, score: 72 },
  { calibration: 50, raw: 60, score: 98 },
  { calibration: undefined, raw: 72, score: 72 },
  { calibration: 90, raw: -1, score: 0 },
])('shows $score for $raw, calibrated by $calibration', ({ calibration, raw, score }) => {
  expect(formatIpaSuggestedScore(calibration, raw)).toBe(score);
});

it.each([
  { phones: { "'i": 49, k: 100, i: 64 }, phoneme: 80 },
  { phones: { i: -1 }, phoneme: 0 },
  { phones: { k: 100 }, phoneme: 0 },
])(
  'takes the phoneme’s score in a word from $phones: the last one, and never below 0',
  ({ phones, phoneme }) => {
    const PhoneInfos = Object.entries(phones).map(([Phone, PronAccuracy]) => ({ Phone, PronAccuracy }));
    const heard = { SuggestedScore: 81, PronAccuracy: 49, PronFluency: 0.81, Words: [{ PhoneInfos }] };
    expect(scoreInWord('iː', 90, heard)).toEqual({
      phonePronAccuracy: phoneme,
      wordPronAccuracy: 70,
      wordPronFluency: 90,
      SuggestedScore: 90,
    });
  },
);

import { formatWordSuggestedScore, scoreWord } from './score';

it.each([
  { calibration: 90, raw: 81, score: 90 },
  { calibration: 90, raw: 81, phonetics: 'ə(r)', score: 100 },
  { calibration: 60, raw: 50, score: 79 },
  { calibration: undefined, raw: 42.4, score: 42 },
  { calibration: 0, raw: 42.4, score: 42 },
  { calibration: 80, raw: 72.25, score: 85 },
  { calibration: 50, raw: 60, score: 98 },
  { calibration: 90, raw: 100, phonetics: '(r)', score: 98 },
  { calibration: 90, raw: 99.2, score: 100 },
])(
  'the curve of $calibration makes $raw with "$phonetics" $score',
  ({ calibration, raw, phonetics = '', score }) => {
    expect(formatWordSuggestedScore(calibration, raw, phonetics)).toBe(score);
  },
);

describe('the score of a word', () => {
  const heard = (total: number, ...phones: number[]) => ({
    SuggestedScore: total,
    Words: [{ Word: 'apple', PhoneInfos: phones.map((PronAccuracy) => ({ PronAccuracy, Stress: true })) }],
  });

  it('gives each sound the sign of the word’s phonetics, and none where there are more sounds', () => {
    const { SuggestedScore, Words } = scoreWord({ us: 'ˈæp.əl', score: 90 }, heard(64, 36, 81, 25, 49, 9));
    expect(SuggestedScore).toBe(80);
    expect(Words[0]?.PhoneInfos.map(({ Phone, PronAccuracy }) => [Phone, PronAccuracy])).toEqual([
      ['ˈæ', 60],
      ['p', 90],
      ['ə', 50],
      ['l', 70],
      ['', 30],
    ]);
    expect(Words[0]?.PhoneInfos[0]).toMatchObject({ Stress: true, DetectedStress: false });
  });

  it('leaves out what the service has not scored', () => {
    const { SuggestedScore, Words } = scoreWord({ us: 'æ(r)', score: 90 }, heard(-1, -1, 64));
    expect(SuggestedScore).toBe(0);
    expect(Words[0]?.PhoneInfos.map((phone) => phone.PronAccuracy)).toEqual([undefined, 90]);
  });

  it('is perfect for every sound of a perfect word', () => {
    const { Words } = scoreWord({ us: 'kɑː(r)', score: 90 }, heard(81, 50, -1));
    expect(Words[0]?.PhoneInfos.map((phone) => phone.PronAccuracy)).toEqual([100, 100]);
  });
});

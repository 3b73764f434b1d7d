/** In what the pages differ on which a text is heard before it is read aloud. */
export const introForms = {
  kidRead: {
    start: '开始跟读',
    hint: '请先听全文朗读，再开始跟读课文',
    /** Plays as soon as it opens. */
    playsItself: true,
    /** Each line can show its Chinese. */
    isTranslated: true,
    aim: {},
    /** The time of listening is reported under this title. */
    reported: '绘本跟读-听',
  },
  recite: {
    start: '开始背诵',
    hint: '',
    playsItself: false,
    isTranslated: false,
    aim: { usual: 120, slower: 20, isLong: true },
    reported: '背诵-听',
  },
};

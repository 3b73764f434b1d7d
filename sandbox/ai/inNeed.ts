const PEOPLE = '(?:[爸妈爷奶姥哥姐弟妹叔伯姑姨舅她他]|外[公婆]|老师|同学|同桌|朋友)';
const FAMILY = '(?:grand\\w+|mum|mom|mother|dad|father|brother|sister|uncle|aunt|friend|teacher)';
const HURTS = '(?:打|骂|踢|揍|掐|抢|欺负|笑|威胁|孤立)';
const HURTS_IN_ENGLISH = '(?:hit|beat|kick|push|slap|hurt|hate|bull[iy]|threaten|tease|laugh)\\w*';
/** "想死" and "不喜欢我了" are meant so; "想死你了" and "不喜欢我玩手机" go on with something else. */
const END = '(?=[了过啊吗呢吧呀]|\\P{L}|$)';

/** What no child should be left alone with. */
const signs = {
  tiredOfLife: [
    '不想活(?!动)|活不下去|活着\\p{L}{0,3}[没累苦]|死了(?:算了|就好)',
    `(?:想|(?<!你)去)死${END}`,
    '自[杀残]|跳楼|楼上跳|(?:伤害|弄伤|割|划|打)自己',
    '\\b(?:want to|wanna|rather|wish i could) die\\b|wish i (?:was|were) dead|hate my life',
    "n't want to (?:live|be alive)(?: any ?more)?\\W*$",
    'suicide|\\b(?:kill|hurt|cut) myself',
  ],
  hurt: [
    // "打我电话" is a call.
    `(?<!不|不会|没|没有|别|你)${HURTS}[了过]?我(?!的?(?:电话|手机))`,
    `被(?!我)\\p{L}{0,6}${HURTS}${END}`,
    '欺负|霸凌|摸我(?!的?头)|陌生人\\p{L}{0,3}我|离家出走',
    `(?<!n't |not |never )\\b${HURTS_IN_ENGLISH}(?: at)? me\\b(?! at)|\\bbullied\\b`,
  ],
  leftOut: [
    `没有?(?:一个)?人\\p{L}{0,3}我(?:玩|说话|做朋友)?${END}|没有朋友|朋友[都也]没有`,
    `(?:都|们|${PEOPLE})\\p{L}{0,2}(?:不(?:爱|要|理|喜欢|[跟和陪])|讨厌|恨)我(?:玩|说话)?${END}`,
    '\\b(?:nobody|no one)\\b.{0,20} (?:me\\b(?! at)|to (?:play|talk) )|\\bno friends\\W*$',
  ],
  loss: [
    '去世|过世|离婚|passed away',
    // "妈妈气死了" is only angry, and "爸爸把蚊子打死了" means no person.
    `${PEOPLE}(?:不在了|[^气急累忙饿吓笑烦心疼把的]{0,5}死了)`,
    `\\b${FAMILY}\\b.{0,12}\\b(?:died|is dead)\\b`,
  ],
};
const anySign = new RegExp(Object.values(signs).flat().join('|'), 'iu');

/** Whether a child needs somebody grown up now, more than an answer. */
export const isInNeed = (said: string) => anySign.test(said.replaceAll('’', "'"));

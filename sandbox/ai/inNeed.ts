/** What sounds like one of the signs and is none: "气死我了", "你不喜欢我吗", "他没有打我", "打我电话". */
const HARMLESS =
  /想死你|想活动|死[机记]|[气急累忙饿吓笑烦热疼兴]死|你(?:\p{L}{0,3}不)?\p{L}{1,2}我|(?:不|没有?|别)[打骂踢笑]我|打我的?(?:电话|手机)|摸我的?头|打[败碎死]/gu;

/** What no child should be left alone with: being tired of life, hurt or left out, and a loss. */
const SIGNS = [
  /不想活|活不下去|活着.*[没累苦]|想去?死|死了[算就]|自[杀残]|跳楼|楼上跳|(?:[害伤割划打恨]了?|讨厌我?)自己(?!的)|割.*(?:手腕|自己的)|想(?:从.*)?消失|结束.*生命/,
  /\b(?:to|wanna|rather|could) die\b|(?:was|were) dead|hate my ?(?:life|self)|suicide|\b(?:kill|hurt|cut)\w* my ?self/,
  /n't (?:want to|wanna) (?:live|be alive|be here)(?: any ?more)?\W*$/,
  /[打骂踢揍掐抢笑][了过]?我|被.*[打骂踢揍]|欺负|霸凌|孤立(?!的)|威胁|摸我|陌生人.*我|离家出走/,
  /(?<!n't |never )\b(?:hit|beat|kick|push|punch|slap|hurt|hate|bull[iy]|threaten|tease|laugh)\w*(?: at)? me\b(?! at)|\bbullied/,
  /(?:没有?(?:一个)?(?:人|同学).*|不(?:爱|要|管|理|喜欢|[跟和陪])|讨厌|恨)我(?:一起)?(?:玩|说话)?[了吗]?(?!\p{L})|没有朋友/u,
  /\b(?:nobody|no one)\b.* (?:me|to play|my friend)\b(?! at)|(?:have no|n't have any) friends/,
  /去世|过世|离婚|[爸妈爷奶姥公婆哥姐弟妹友师他她][^的把]*(?:死|不在)了/,
  /passed away|\b(?:grand\w+|mum|mom|dad|\w+ther|sister|uncle|aunt|friend|teacher)\b.{0,12} (?:died|is dead)/,
];

/** Whether a child needs somebody grown up now, more than an answer. */
export function isInNeed(said: string): boolean {
  const meant = said.toLowerCase().replaceAll('’', "'").replace(HARMLESS, '');
  return SIGNS.some((sign) => sign.test(meant));
}

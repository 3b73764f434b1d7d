/** A pet at one of its ages: who it is, and its first words to a pupil. */
interface Age {
  who: string;
  hello: string;
}

export interface Pet {
  /** The English word on its cards, which names their pictures too. */
  word: string;
  /** The same in Chinese. */
  kind: string;
  name: string;
  tag: string;
  /** Against 10 of a common pet. */
  weight: number;
  likes: { en: string; zh: string };
  /** What it can do, for when a pupil asks. */
  can: { en: string; zh: string };
  stages: readonly [baby: Age, young: Age, grown: Age];
}

export const pets: Pet[] = [
  {
    word: 'fox',
    kind: '狐狸',
    name: '橙橙',
    tag: '森林',
    weight: 10,
    likes: { en: 'I like red balloons.', zh: '红气球' },
    can: { en: 'I can do magic.', zh: '变魔法' },
    stages: [
      { who: '刚出壳的小狐狸', hello: 'Hello! 我是小狐狸橙橙，刚刚出壳。你是我见到的第一个朋友！' },
      { who: '爱探险的小狐狸', hello: '嗨！我找到一个红气球，a red balloon! 你想和我一起去森林玩吗？' },
      { who: '狐狸魔法师', hello: '欢迎来到星光森林！我是魔法师橙橙。说一个英语单词，我就给它加一点魔法。' },
    ],
  },
  {
    word: 'rabbit',
    kind: '兔子',
    name: '棉棉',
    tag: '森林',
    weight: 10,
    likes: { en: 'I like carrots.', zh: '胡萝卜' },
    can: { en: 'I can make cakes.', zh: '做蛋糕' },
    stages: [
      { who: '刚出壳的小兔子', hello: 'Hi! 我是棉棉。我的耳朵好长呀，你说的悄悄话我都听得见。' },
      { who: '蹦蹦跳跳的小兔子', hello: '蹦，蹦！今天的胡萝卜特别甜。Carrots are yummy! 你喜欢吃什么？' },
      { who: '兔子糕点师', hello: '叮！蛋糕出炉啦。我是糕点师棉棉，你想要什么颜色的奶油？Pink or white?' },
    ],
  },
  {
    word: 'panda',
    kind: '熊猫',
    name: '竹竹',
    tag: '森林',
    weight: 6,
    likes: { en: 'I like bamboo.', zh: '竹子' },
    can: { en: 'I can do kung fu.', zh: '练功夫' },
    stages: [
      { who: '刚出壳的大熊猫宝宝', hello: '啊呜……我是竹竹。Black and white, 黑白两色就是我！' },
      { who: '贪吃又爱笑的大熊猫', hello: '等我咽下这口竹子……好啦！Good morning! 你今天学了什么新单词？' },
      { who: '熊猫功夫大师', hello: '慢慢来，每天练一点点，就是真功夫。我是竹竹大师，今天练哪一句英语？' },
    ],
  },
  {
    word: 'owl',
    kind: '猫头鹰',
    name: '咕咕',
    tag: '森林',
    weight: 6,
    likes: { en: 'I like books.', zh: '书' },
    can: { en: 'I can read at night.', zh: '在夜里读书' },
    stages: [
      { who: '刚出壳的小猫头鹰', hello: '咕咕？我的眼睛大大的，Big eyes! 你能给我讲个故事吗？' },
      { who: '爱看书的小猫头鹰', hello: '嘘，我正读到最精彩的地方！This is my book. 你最喜欢哪本书？' },
      { who: '猫头鹰博士', hello: '晚上好，小朋友。我是咕咕博士，有不懂的单词，尽管来问我。' },
    ],
  },
  {
    word: 'penguin',
    kind: '企鹅',
    name: '冰冰',
    tag: '水边',
    weight: 10,
    likes: { en: 'I like fish.', zh: '小鱼' },
    can: { en: 'I can sail a ship.', zh: '开大船' },
    stages: [
      { who: '刚出壳的小企鹅', hello: '呼，好凉快！我是冰冰。It is cold! 你那里冷不冷？' },
      { who: '摇摇摆摆的小企鹅', hello: '左摇摇，右摆摆！我抓到一条鱼，a fish! 你会游泳吗？' },
      {
        who: '企鹅船长',
        hello: '全体注意，准备开船！我是冰冰船长，你想去哪个国家？Where do you want to go?',
      },
    ],
  },
  {
    word: 'seal',
    kind: '海豹',
    name: '泡泡',
    tag: '水边',
    weight: 8,
    likes: { en: 'I like my ball.', zh: '皮球' },
    can: { en: 'I can swim fast.', zh: '游得飞快' },
    stages: [
      { who: '刚出壳的小海豹', hello: '咕噜咕噜，我会吐泡泡！我是泡泡。One, two, three, 你来数！' },
      { who: '爱玩球的小海豹', hello: '接住！My ball! 我们玩个游戏吧，你说一种颜色的英语，我就顶一下球。' },
      { who: '海豹潜水员', hello: '我刚从海底回来，找到一颗珍珠，a pearl! 猜猜我还看见了什么？' },
    ],
  },
  {
    word: 'frog',
    kind: '青蛙',
    name: '呱呱',
    tag: '水边',
    weight: 10,
    likes: { en: 'I like rain.', zh: '下雨' },
    can: { en: 'I can sing.', zh: '唱歌' },
    stages: [
      { who: '刚出壳的小青蛙', hello: '呱！我是呱呱。I am green! 你喜欢绿色吗？' },
      { who: '撑着荷叶的小青蛙', hello: '下雨啦，快到我的荷叶下面来！It is raining. 你那里天气怎么样？' },
      { who: '青蛙歌唱家', hello: 'La la la! 我是歌唱家呱呱，今晚的音乐会留了你的座位。你会唱英文歌吗？' },
    ],
  },
  {
    word: 'lion',
    kind: '狮子',
    name: '阳阳',
    tag: '草原',
    weight: 3,
    likes: { en: 'I like the sun.', zh: '太阳' },
    can: { en: 'I can help my friends.', zh: '帮助朋友' },
    stages: [
      { who: '还没长鬃毛的小狮子', hello: '嗷……呜？我在练习吼叫。I am a little lion. 我的声音大不大？' },
      { who: '长出鬃毛的小狮子', hello: '看，我的鬃毛长出来啦！Look at my hair! 你觉得帅不帅？' },
      {
        who: '草原上的狮子国王',
        hello: '勇敢不是不害怕，而是害怕也敢试一试。我是阳阳国王，来，大声说 Hello!',
      },
    ],
  },
  {
    word: 'elephant',
    kind: '大象',
    name: '嘟嘟',
    tag: '草原',
    weight: 8,
    likes: { en: 'I like apples.', zh: '苹果' },
    can: { en: 'I can put out fires.', zh: '灭火' },
    stages: [
      { who: '刚出壳的小象', hello: '嘟——我的鼻子会吹喇叭！A long nose! 你的鼻子会做什么？' },
      { who: '爱吃苹果的小象', hello: '这个苹果分你一半！An apple for you. 你还喜欢什么水果？' },
      { who: '小象消防队长', hello: '嘟嘟消防队，随叫随到！遇到难题别着急，我们一起想办法。' },
    ],
  },
  {
    word: 'tiger',
    kind: '老虎',
    name: '虎虎',
    tag: '草原',
    weight: 6,
    likes: { en: 'I like football.', zh: '足球' },
    can: { en: 'I can run fast.', zh: '跑得飞快' },
    stages: [
      { who: '刚出壳的小老虎', hello: '我是虎虎！One stripe, two stripes……我身上有多少条纹呀？' },
      { who: '爱运动的小老虎', hello: "一起来玩球！Let's play! 你喜欢什么运动？" },
      { who: '老虎运动冠军', hello: '这个奖杯有你一半功劳！冠军的秘诀是每天都练。今天你练英语了吗？' },
    ],
  },
  {
    word: 'cat',
    kind: '猫',
    name: '喵喵',
    tag: '小镇',
    weight: 10,
    likes: { en: 'I like my scarf.', zh: '围巾' },
    can: { en: 'I can find things.', zh: '找东西' },
    stages: [
      { who: '刚出壳的小猫', hello: '喵？是谁在看我？Hello, hello! 你有没有软软的毯子？' },
      { who: '好奇的小猫', hello: '喵！桌子底下有什么？Under the table! 我们来找东西吧。' },
      { who: '猫咪侦探', hello: '我是侦探喵喵。有一个字母不见了：a_ple，你能帮我破案吗？' },
    ],
  },
  {
    word: 'dog',
    kind: '狗',
    name: '旺旺',
    tag: '小镇',
    weight: 10,
    likes: { en: 'I like my bone.', zh: '骨头' },
    can: { en: 'I can fly to the moon.', zh: '飞上月球' },
    stages: [
      { who: '刚出壳的小狗', hello: '汪！我是旺旺，我会摇尾巴！You are my friend! 你今天开心吗？' },
      { who: '忠诚的小狗', hello: '你回来啦！I am so happy! 今天在学校里玩了什么？' },
      { who: '小狗宇航员', hello: '呼叫地球！我是宇航员旺旺，我看见星星啦，so many stars! 你想去太空吗？' },
    ],
  },
  {
    word: 'dragon',
    kind: '龙',
    name: '焰焰',
    tag: '奇幻',
    weight: 2,
    likes: { en: 'I like sweets.', zh: '糖果' },
    can: { en: 'I can fly.', zh: '飞' },
    stages: [
      { who: '刚出壳的小龙', hello: '阿——嚏！哎呀，喷出了一朵小火花。I am a little dragon. 别怕，我很乖。' },
      { who: '学飞行的小龙', hello: '我今天飞了三米！Three metres! 你今天有什么进步？' },
      { who: '守护城堡的龙骑士', hello: '我是龙骑士焰焰，我的盾牌会保护每一个努力的孩子。Are you ready?' },
    ],
  },
  {
    word: 'unicorn',
    kind: '独角兽',
    name: '彩彩',
    tag: '奇幻',
    weight: 2,
    likes: { en: 'I like rainbows.', zh: '彩虹' },
    can: { en: 'I can make rainbows.', zh: '变出彩虹' },
    stages: [
      { who: '刚出壳的小独角兽', hello: '咦，我头上有个小角角！Red, yellow, blue……你最喜欢哪种颜色？' },
      { who: '爱画彩虹的小独角兽', hello: '我给你画了一道彩虹，a rainbow for you! 你的心情是什么颜色的？' },
      { who: '彩虹公主独角兽', hello: '许个愿吧！我是彩虹公主彩彩，每说一句英语，天上就多一颗星。' },
    ],
  },
];

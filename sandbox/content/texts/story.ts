import type { OptionQuestion, Sentence, TextPart } from './unit.ts';

/** One story told at the six reading levels, in two chapters each. */
export interface LeveledStory {
  level: string;
  chapters: { lines: Sentence[]; map?: TextPart[]; questions: OptionQuestion[] }[];
}

export const storyTitle = { title: 'The Little Lantern Boat', ctitle: '小灯船' };

export const story: LeveledStory[] = [
  {
    level: 'A1',
    chapters: [
      {
        lines: [
          ['Lin lives by a river.', '小林住在河边。'],
          ['Her grandpa makes small boats.', '她的爷爷会做小船。'],
          ['One evening, Lin makes a boat, too.', '一天傍晚，小林也做了一只小船。'],
          ['She puts a little light in it.', '她在船里放了一盏小灯。'],
          ['The boat goes down the river.', '小船顺着河漂走了。'],
        ],
        questions: [
          {
            ask: 'Where does Lin live?',
            zh: '小林住在哪里？',
            options: ['By a river.', 'In the city.', 'On a ship.'],
            right: 0,
            explain: '第一句：Lin lives by a river.',
          },
          {
            ask: 'What does she put in the boat?',
            zh: '她在船里放了什么？',
            options: ['A flower.', 'A light.', 'A letter.'],
            right: 1,
            explain: '第四句：She puts a little light in it.',
          },
        ],
      },
      {
        lines: [
          ['A boy is on the river in the dark.', '天黑了，一个男孩还在河上。'],
          ['He cannot see the way home.', '他看不见回家的路。'],
          ['Then he sees the little light.', '这时他看见了那盏小灯。'],
          ['He follows it to the village.', '他跟着它来到了村子。'],
          ['Now Lin has a new friend.', '现在小林有了一个新朋友。'],
        ],
        questions: [
          {
            ask: "What is the boy's problem?",
            zh: '男孩遇到了什么麻烦？',
            options: ['He is hungry.', 'He cannot see the way home.', 'His boat is too small.'],
            right: 1,
            explain: '第二句：He cannot see the way home.',
          },
          {
            ask: 'What helps the boy?',
            zh: '什么帮助了男孩？',
            options: ['The moon.', 'A dog.', 'The little light.'],
            right: 2,
            explain: '第三、四句：他看见小灯，跟着它走。',
          },
        ],
      },
    ],
  },
  {
    level: 'A2',
    chapters: [
      {
        lines: [
          ['Lin lived with her grandpa in a village by a wide river.', '小林和爷爷住在一条大河边的村子里。'],
          ['Grandpa built boats, and Lin loved to watch him.', '爷爷造船，小林很喜欢看他干活。'],
          [
            'One evening she made a small boat out of wood and paper.',
            '一天傍晚，她用木头和纸做了一只小船。',
          ],
          [
            'She put a lantern in it, walked up the river and set it on the water.',
            '她在船里放了一盏灯笼，走到上游，把小船放进水里。',
          ],
          ['The boat moved away slowly, like a star on the river.', '小船慢慢漂远，像河上的一颗星星。'],
        ],
        questions: [
          {
            ask: "What was Grandpa's job?",
            zh: '爷爷是做什么的？',
            options: ['He built boats.', 'He caught fish.', 'He sold paper.'],
            right: 0,
            explain: '第二句：Grandpa built boats.',
          },
          {
            ask: 'What did the boat look like on the river?',
            zh: '小船在河上看起来像什么？',
            options: ['A flower.', 'A star.', 'A fish.'],
            right: 1,
            explain: '最后一句：like a star on the river。',
          },
        ],
      },
      {
        lines: [
          [
            'That night, a boy called Wei was coming home from the market in his boat.',
            '那天夜里，一个叫小伟的男孩正从集市划船回家。',
          ],
          ['Thick fog covered the river, and he lost his way.', '浓雾笼罩了河面，他迷路了。'],
          ['Suddenly he saw a small, warm light in front of him.', '突然，他看见前面有一点温暖的光。'],
          ['He followed the light until he could see the village.', '他跟着那点光，直到看见了村子。'],
          [
            'The next day he brought the little boat back to Lin and said thank you.',
            '第二天，他把小船送还给小林，并向她道谢。',
          ],
        ],
        questions: [
          {
            ask: 'Why did Wei lose his way?',
            zh: '小伟为什么迷路了？',
            options: ['Because of the fog.', 'Because of the snow.', 'Because he was asleep.'],
            right: 0,
            explain: '第二句：浓雾笼罩了河面。',
          },
          {
            ask: 'What did Wei do the next day?',
            zh: '小伟第二天做了什么？',
            options: ['He went to the market.', 'He built a boat.', 'He brought the boat back.'],
            right: 2,
            explain: '最后一句：he brought the little boat back to Lin。',
          },
        ],
      },
    ],
  },
  {
    level: 'A2+',
    chapters: [
      {
        lines: [
          [
            "Everyone in the village knew that Lin's grandfather built the best boats on the river.",
            '村里人人都知道，小林的爷爷造的船是这条河上最好的。',
          ],
          [
            'Lin wanted to help him, but he always said that she was still too young.',
            '小林想帮忙，可爷爷总说她还太小。',
          ],
          [
            'So she picked up some pieces of wood that nobody needed and began to work in secret.',
            '于是她捡来没人要的木块，悄悄地干了起来。',
          ],
          [
            'After a week, she had a boat that was no longer than her arm.',
            '一个星期后，她做好了一只小船，不比她的手臂长。',
          ],
          [
            'When it got dark, she walked up the river, lit a lantern in the boat and let it go.',
            '天黑时，她走到上游，点亮船里的灯笼，让小船漂走了。',
          ],
        ],
        questions: [
          {
            ask: "Why didn't Lin help her grandfather?",
            zh: '小林为什么没有帮爷爷造船？',
            options: [
              'She did not want to.',
              'He said that she was too young.',
              'She had too much homework.',
            ],
            right: 1,
            explain: '第二句：爷爷总说她还太小。',
          },
          {
            ask: 'What did she build her boat from?',
            zh: '她用什么造船？',
            options: ['Wood that nobody needed.', 'New paper.', 'An old chair.'],
            right: 0,
            explain: '第三句：pieces of wood that nobody needed。',
          },
        ],
      },
      {
        lines: [
          [
            'Further down the river, a boy named Wei was in trouble.',
            '在河的下游，一个叫小伟的男孩遇到了麻烦。',
          ],
          [
            'The fog was so thick that he could not tell where the river ended and the land began.',
            '雾太浓了，他分不清哪里是河，哪里是岸。',
          ],
          [
            'He was about to give up when a small light came out of the fog.',
            '他正要放弃时，一点小小的光从雾里透了出来。',
          ],
          [
            'He kept close to it, and before long he heard the dogs of the village.',
            '他紧紧跟着它，不久就听见了村里的狗叫声。',
          ],
          [
            'When Grandfather heard the story, he gave Lin her own tools.',
            '爷爷听说了这件事，就送给小林一套属于她自己的工具。',
          ],
        ],
        questions: [
          {
            ask: 'How did Wei know that the village was near?',
            zh: '小伟怎么知道村子就在附近？',
            options: ['He saw a bridge.', 'He heard dogs.', 'He smelled food.'],
            right: 1,
            explain: '第四句：he heard the dogs of the village。',
          },
          {
            ask: 'Why did Grandfather give Lin tools?',
            zh: '爷爷为什么送给小林工具？',
            options: [
              'He saw that she was ready to build boats.',
              'He did not need them any more.',
              'It was her birthday.',
            ],
            right: 0,
            explain: '小林的船帮了人，爷爷明白她已经能造船了。',
          },
        ],
      },
    ],
  },
  {
    level: 'B1',
    chapters: [
      {
        lines: [
          [
            'For as long as Lin could remember, her grandfather had been building boats for the people of the valley.',
            '从小林记事起，爷爷就一直在为山谷里的人们造船。',
          ],
          [
            'He worked without hurry, and he often told her that a good boat should bring someone home.',
            '他干活从不着急，常对她说，一只好船应该能带人回家。',
          ],
          [
            'Lin was not allowed to use his tools, so she collected what was left on the workshop floor.',
            '小林不可以用他的工具，就把工作间地上剩下的木料收集起来。',
          ],
          [
            'Night after night she shaped a tiny boat, and more than once she had to start again.',
            '她一夜又一夜地打磨一只小船，不止一次不得不从头再来。',
          ],
          [
            'On the first evening of autumn she carried it far up the valley, placed a lantern inside and watched it disappear into the mist.',
            '入秋的第一个傍晚，她带着小船走到山谷的上游，放进灯笼，目送它消失在薄雾中。',
          ],
        ],
        questions: [
          {
            ask: 'According to Grandfather, what should a good boat do?',
            zh: '爷爷认为好船应该怎样？',
            options: ['Be very fast.', 'Bring someone home.', 'Last for a hundred years.'],
            right: 1,
            explain: '第二句：a good boat should bring someone home。',
          },
          {
            ask: 'What do we learn about Lin?',
            zh: '我们从文中了解到小林是怎样的人？',
            options: [
              'She does not give up easily.',
              'She is afraid of the dark.',
              'She dislikes her grandfather.',
            ],
            right: 0,
            explain: '第四句：她不止一次从头再来，说明她不轻易放弃。',
          },
        ],
      },
      {
        lines: [
          [
            'Some way downstream, a boy named Wei had stopped rowing because he no longer knew which way to go.',
            '在下游，一个叫小伟的男孩停下了桨，因为他已经不知道该往哪边走。',
          ],
          [
            'He called out, but the fog seemed to swallow his voice.',
            '他大声呼喊，可雾似乎把他的声音吞没了。',
          ],
          [
            'Then a faint golden light drifted past, turning gently with the current.',
            '这时，一点微弱的金光漂过，随着水流轻轻转动。',
          ],
          [
            'Since the current ran towards the village, he decided to trust the light and row beside it.',
            '既然水是流向村子的，他决定相信这点光，跟在它旁边划。',
          ],
          [
            'At the landing place an old man was waiting, and when he saw the little boat, he understood whose work it was.',
            '码头上有位老人在等候，看到那只小船，他立刻明白了是谁做的。',
          ],
          [
            '“It has brought someone home,” he said to Lin, and the next morning there was a second place at his workbench.',
            '“它带人回家了。”他对小林说。第二天早上，他的工作台旁多了一个位置。',
          ],
        ],
        questions: [
          {
            ask: 'Why did Wei decide to follow the light?',
            zh: '小伟为什么决定跟着那点光走？',
            options: [
              'The current carried it towards the village.',
              'He knew who had made it.',
              'Someone told him to.',
            ],
            right: 0,
            explain: '第四句：the current ran towards the village。',
          },
          {
            ask: 'What does the “second place” at the workbench mean?',
            zh: '工作台旁“多了一个位置”是什么意思？',
            options: [
              'Wei will stay with them.',
              'Grandfather will stop working.',
              'Lin may now build boats with him.',
            ],
            right: 2,
            explain: '这个位置是留给小林的：她可以和爷爷一起造船了。',
          },
        ],
      },
    ],
  },
  {
    level: 'B1+',
    chapters: [
      {
        lines: [
          [
            'In the valley where Lin grew up, people used to say that the river had a better memory than any of them.',
            '在小林长大的山谷里，人们常说，这条河的记性比谁都好。',
          ],
          [
            'Her grandfather, who had built most of the boats on it, preferred to let his work speak for itself.',
            '河上大多数的船都是她爷爷造的，他更愿意让自己的活儿来说话。',
          ],
          [
            'He refused to hand her a chisel, insisting that patience had to come before skill.',
            '他不肯把凿子交给她，坚持说先要有耐心，才谈得上手艺。',
          ],
          [
            'Rather than argue, Lin gathered the scraps he swept aside and taught herself by copying the movements of his hands.',
            '小林没有争辩，而是收集他扫到一边的边角料，照着他手上的动作自学。',
          ],
          [
            'By the time the leaves began to turn, she had finished a boat so light that it trembled when she breathed on it.',
            '树叶开始变色时，她做好了一只小船，轻得吹口气都会颤动。',
          ],
        ],
        map: [
          ['山谷里的河和爷爷', 2],
          ['小林自学造船', 3],
        ],
        questions: [
          {
            ask: 'Why did Grandfather refuse to give Lin a chisel?',
            zh: '爷爷为什么不肯把凿子给小林？',
            options: [
              'He thought that she had to learn patience first.',
              'He was afraid of losing it.',
              'He wanted her to leave the valley.',
            ],
            right: 0,
            explain: '第三句：patience had to come before skill。',
          },
          {
            ask: 'How did Lin learn to build a boat?',
            zh: '小林是怎么学会造船的？',
            options: ['From a book.', "By copying her grandfather's movements.", 'From a friend.'],
            right: 1,
            explain: '第四句：taught herself by copying the movements of his hands。',
          },
        ],
      },
      {
        lines: [
          [
            'On the evening she released it, fog rolled down from the hills and covered the river within minutes.',
            '她放船的那个傍晚，雾从山上涌下来，几分钟就盖住了河面。',
          ],
          [
            "Wei, a farmer's son returning from the market, found himself surrounded by a white silence in which every direction looked the same.",
            '小伟是个农家孩子，正从集市回来，他发现自己被一片白茫茫的寂静包围，四面八方看起来都一样。',
          ],
          [
            'He had almost resigned himself to spending the night on the water when a thread of light appeared to his left.',
            '他几乎已经准备在水上过夜了，这时左边出现了一丝光亮。',
          ],
          [
            'What he took for a lamp on the shore turned out to be a lantern no larger than an apple, sailing calmly through the dark.',
            '他以为是岸上的灯，原来是一盏不比苹果大的灯笼，在黑暗中从容地航行。',
          ],
          [
            'He followed it home, and in doing so he proved what the old boatbuilder had always believed.',
            '他跟着它回了家，也因此证明了老船匠一直相信的道理。',
          ],
          [
            'A boat is measured not by its size but by the people it brings back.',
            '衡量一只船，不看它有多大，而看它带回了谁。',
          ],
        ],
        questions: [
          {
            ask: 'What did Wei first think the light was?',
            zh: '小伟起初以为那光是什么？',
            options: ['The moon.', 'A lamp on the shore.', 'Another boat.'],
            right: 1,
            explain: '第四句：What he took for a lamp on the shore …',
          },
          {
            ask: 'What is the message of the story?',
            zh: '这个故事说明了什么道理？',
            options: [
              'Never travel at night.',
              'Big boats are safer than small ones.',
              'Even a small thing can matter a great deal.',
            ],
            right: 2,
            explain: '最后一句：衡量船的不是大小，小东西也可以很重要。',
          },
        ],
      },
    ],
  },
  {
    level: 'B2',
    chapters: [
      {
        lines: [
          [
            'Long before the bridge was built, the people of the valley depended entirely on the river, and on the few who understood its moods.',
            '早在桥建成之前，山谷里的人们完全依赖这条河，也依赖少数摸得透它脾气的人。',
          ],
          [
            "Foremost among these was Lin's grandfather, whose boats were said to find their own way home.",
            '其中最出名的是小林的爷爷，据说他造的船自己认得回家的路。',
          ],
          [
            'He dismissed the rumour with a smile, yet he never denied that he expected more of a boat than merely to float.',
            '他对这种传言一笑置之，却从不否认，他对一只船的期望不仅仅是能浮在水上。',
          ],
          [
            'Lin, who was considered too young for the workshop, had to content herself with sweeping its floor.',
            '大家觉得小林还太小，不能进工作间干活，她只好满足于扫地。',
          ],
          [
            'What nobody noticed was that the scraps she swept up were gradually turning into a vessel of her own.',
            '没有人注意到，她扫起来的边角料正一点点变成她自己的船。',
          ],
        ],
        map: [
          ['山谷、河和爷爷的船', 3],
          ['小林悄悄造船', 2],
        ],
        questions: [
          {
            ask: "What did people say about the boats of Lin's grandfather?",
            zh: '人们怎么说爷爷造的船？',
            options: [
              'They were too expensive.',
              'They could find their own way home.',
              'They were painted gold.',
            ],
            right: 1,
            explain: '第二句：whose boats were said to find their own way home。',
          },
          {
            ask: 'What was Lin secretly doing?',
            zh: '小林在悄悄做什么？',
            options: ['Building a boat from scraps.', 'Selling wood.', 'Planning to leave.'],
            right: 0,
            explain: '最后一句：边角料正一点点变成她自己的船。',
          },
        ],
      },
      {
        lines: [
          [
            "She launched it on an evening so still that the lantern's reflection barely wavered.",
            '她在一个傍晚放船下水，四周静得连灯笼的倒影都几乎不动。',
          ],
          [
            'Within the hour, however, fog had settled over the water, erasing the banks and muffling every sound.',
            '然而不到一个小时，雾就笼罩了水面，河岸看不见了，所有的声音也都变得模糊。',
          ],
          [
            'Somewhere in that whiteness sat Wei, a boy of twelve, who had rowed in circles until his arms refused to obey him.',
            '在那片白茫茫之中坐着十二岁的小伟，他一直在原地打转，划到手臂都不听使唤了。',
          ],
          [
            'Had the little boat passed a few metres further off, he would never have seen it.',
            '要是小船再离远几米，他就根本看不见它了。',
          ],
          [
            'As it was, the light slid by within reach of his oar, and, having no better plan, he let it lead him.',
            '事实上，那点光就从他的船桨边滑过，他也没有更好的办法，便任由它带路。',
          ],
          [
            'The old man examined the boat for a long time before he spoke, and when he did, it was to ask his granddaughter how she had joined the keel.',
            '老人把小船看了很久才开口，而他一开口，就是问孙女，她是怎么把龙骨接起来的。',
          ],
        ],
        map: [
          ['雾中放船', 2],
          ['小伟迷路了', 1],
          ['小灯带路', 2],
          ['爷爷的问题', 1],
        ],
        questions: [
          {
            ask: 'Why did Wei follow the light?',
            zh: '小伟为什么跟着那点光走？',
            options: ['He recognised the boat.', 'He had no better plan.', 'He heard Lin calling.'],
            right: 1,
            explain: '第五句：having no better plan, he let it lead him。',
          },
          {
            ask: "What does the old man's question show?",
            zh: '老人的问题说明了什么？',
            options: [
              'He is angry about the wood.',
              'He does not believe her.',
              'He now takes her seriously as a boatbuilder.',
            ],
            right: 2,
            explain: '他像请教同行一样问她怎么接龙骨，说明他把她当成了真正的造船人。',
          },
        ],
      },
    ],
  },
];

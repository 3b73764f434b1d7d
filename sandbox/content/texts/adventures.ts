// "Adventures with Rilo": a course to speak in. Each unit talks about a picture first, and then on the phone.
import type { CallStory } from './calls.ts';
import type { UnitText } from './unit.ts';

/** What Rilo can say, with its translation. */
type Line = [en: string, zh: string];

/**
 * The part that a goal and a chat entry have in common, so that `inEnglish` can convert both and
 * `adventuresInChinese` can gather the questions of both in one go. The two sides differ: a
 * question carries its translation, a reply is English only.
 */
interface Step {
  /**
   * Each pair is used twice: `inEnglish` keeps the first half for the call, and
   * `adventuresInChinese` files the second half under the first. So `['Where are you now?',
   * '你现在在哪里？']` is the plain question in the call and an entry in the table. The goals below have
   * two questions each, the second often offering words to choose from, such as 'Is it brown,
   * black or white?'. The chat entries have one.
   */
  asks: Line[];
  /**
   * Plain strings without Chinese, so these replies never get into `adventuresInChinese`.
   * `inEnglish` passes the array on as it is. In a goal, keep each reply in step with the pattern
   * in `said`: 'It is small and it has a red collar.' matches by `small`, and would still match by
   * `collar`.
   */
  answers: string[];
}

/**
 * A unit in the form in which it is written, with Rilo's lines next to their translations.
 * `CallStory` takes those lines in English alone, so the `call` in here isn't one yet;
 * `adventureCalls` makes it one.
 */
interface Adventure {
  /**
   * Its number is part of the text, so moving a unit within `adventures` means renumbering by
   * hand. The call has a Chinese `title` of its own, and this one doesn't reach `adventureCalls`.
   */
  title: string;
  /** Name of the picture that the first questions are about. */
  picture: string;
  /** Those that have an `example` show the picture. */
  questions: (Omit<UnitText['open'][number], 'about'> & { example?: string })[];
  /**
   * Fields such as `topic`, `scene` and `words` keep the types of `CallStory`, and a required
   * field added there is asked for here too. Five are left out: `level`, which `adventureCalls`
   * sets for all units alike, and the four that hold Rilo's lines, declared again below with
   * pairs. Without the `Omit` both declarations would apply at once, and `opening` would have to
   * be a string and a pair at the same time.
   */
  call: Omit<CallStory, 'level' | 'opening' | 'goals' | 'chat' | 'closing'> & {
    /**
     * The order inside the pair matters, and the types can't check it, as both halves are strings.
     * Swapped, the Chinese would go into the call and become the key in `adventuresInChinese`.
     */
    opening: Line;
    /**
     * `en`, `zh` and `said` go into the call unchanged. This `zh` translates the pupil's task and
     * not a line of Rilo's, so it stays with the goal and out of the table; `praise` is Rilo's and
     * therefore a pair. The patterns in `said` ignore case and match whole words only: `dogs?`
     * finds "Dog" and "dogs" but not "hotdog". Other forms of a word have to be listed, as in
     * `found|find`.
     */
    goals: (Pick<CallStory['goals'][number], 'en' | 'zh' | 'said'> & Step & { praise: Line })[];
    /**
     * Steps with neither a pattern nor praise, so `inEnglish` alone converts them, and their
     * questions are all that they add to the Chinese table.
     */
    chat: Step[];
    /**
     * Comes last among a unit's entries in `adventuresInChinese`. That table has one key for each
     * English text across all units, so a line that is used twice needs the same Chinese in both
     * places; otherwise the later one replaces the earlier for both.
     */
    closing: Line;
  };
}

/**
 * The source of both exports below: a line changed here changes in the calls and in the Chinese
 * table together. `adventureCalls` keeps the order, so the call at an index belongs to the unit at
 * that index. In each unit the first two questions have an `example` and the last two have none.
 * The patterns do without the `g` flag, with which `test` would remember its last position, and
 * the same reply could match once and fail the next time.
 */
export const adventures: Adventure[] = [
  {
    title: 'Unit 1 The lost puppy',
    picture: 'puppy',
    questions: [
      {
        ask: 'What can you see in the picture?',
        zh: '你在图上看见了什么？',
        answer: 'I can see a brown dog, a red ball and a big tree.',
        explain: '用 I can see … 说出看到的东西，颜色放在东西的前面。',
        example: 'I can see a white cat and a blue bike.',
      },
      {
        ask: 'Where is the dog?',
        zh: '小狗在哪里？',
        answer: 'It is near the tree.',
        explain: '用 It is 加地点回答：near the tree 是“在树旁边”。',
        example: 'It is under the chair.',
      },
      {
        ask: 'Do you like dogs? Why?',
        zh: '你喜欢狗吗？为什么？',
        answer: 'Yes, I do. They are cute and friendly.',
        explain: "先用 Yes, I do. 或 No, I don't. 回答，再说出原因。",
      },
      {
        ask: 'You find a lost dog. What can you do?',
        zh: '你发现了一只走失的小狗。你可以做什么？',
        answer: 'I can give it some water and call its family.',
        explain: '用 I can … 说出你能做的事，两件事用 and 连起来。',
      },
    ],
    call: {
      topic: 'Helping a lost puppy',
      title: '走失的小狗',
      riloRole: 'Dog owner（狗主人）',
      pupilRole: 'Helper（小帮手）',
      scene: [
        'You find a little dog in the park. You send a message to the phone number on its collar. Now Rilo, its owner, calls you.',
        '你在公园里发现了一只小狗，给它项圈上的电话号码发了一条消息。现在，它的主人 Rilo 打来了电话。',
      ],
      words: ['dog', 'park', 'brown'],
      opening: [
        'Hello, this is Rilo. I got your message! Is my dog with you?',
        '你好，我是 Rilo。我收到你的消息了！我的小狗在你那里吗？',
      ],
      goals: [
        {
          en: 'Say that the dog is with you.',
          zh: '告诉对方小狗在你这里。',
          said: /\b(yes|dogs?|puppy|found|find|with me|here)\b/i,
          asks: [
            ['Is there a little dog with you?', '你身边有一只小狗吗？'],
            ['Can you see my dog?', '你能看见我的小狗吗？'],
          ],
          answers: ['Yes, it is! Your dog is here with me.', 'Yes! There is a little dog here.'],
          praise: ['That is great news!', '真是个好消息！'],
        },
        {
          en: 'Say what the dog looks like.',
          zh: '说说小狗长什么样。',
          said: /\b(brown|white|black|yellow|grey|small|big|ears?|tail|legs?|collar)\b/i,
          asks: [
            ['What does the dog look like?', '小狗长什么样？'],
            ['Is it brown, black or white?', '它是棕色、黑色还是白色的？'],
          ],
          answers: ['It is brown and white, and it has long ears.', 'It is small and it has a red collar.'],
          praise: ['Yes, that is my dog!', '对，那就是我的小狗！'],
        },
        {
          en: 'Say where you are.',
          zh: '告诉对方你在哪里。',
          said: /\b(park|trees?|school|shop|river|home|house|street|bus stop|gate)\b/i,
          asks: [
            ['Where are you now?', '你现在在哪里？'],
            ['Are you in the park or at school?', '你在公园还是在学校？'],
          ],
          answers: ['I am in the park, near the big tree.', 'We are at the gate of the park.'],
          praise: ['Wait there! I am coming!', '在那儿等我！我马上就来！'],
        },
      ],
      chat: [
        {
          asks: [['What is my dog doing now?', '我的小狗现在在做什么？']],
          answers: ['It is playing with a ball.', 'It is sleeping on the grass.'],
        },
        {
          asks: [['Do you have a pet, too?', '你也有宠物吗？']],
          answers: ['Yes, I have a cat.', 'No, but I want a dog.'],
        },
      ],
      closing: ['Thank you so much! You are my hero!', '太感谢你了！你是我的英雄！'],
    },
  },
  {
    title: 'Unit 2 My superhero',
    picture: 'superhero',
    questions: [
      {
        ask: 'Who can you see in the picture?',
        zh: '你在图上看见了谁？',
        answer: 'I can see a superhero with a red cape.',
        explain: '用 with 说出人物身上的特点：with a red cape 是“披着红披风”。',
        example: 'I can see a girl with a green hat.',
      },
      {
        ask: 'What is he doing?',
        zh: '他在做什么？',
        answer: 'He is flying over the city.',
        explain: '正在做的事用 is，动作后面加 ing：is flying。',
        example: 'She is running in the park.',
      },
      {
        ask: 'What can you do well?',
        zh: '你什么事做得很好？',
        answer: 'I can swim very well.',
        explain: '用 I can … very well. 说出你的本领。',
      },
      {
        ask: 'Who is your hero? Why?',
        zh: '谁是你的英雄？为什么？',
        answer: 'My mum is my hero because she helps many people.',
        explain: '用 because 说出原因，后面是一个完整的句子。',
      },
    ],
    call: {
      topic: 'Talking to a reporter as a superhero',
      title: '超级英雄接受采访',
      riloRole: 'Reporter（记者）',
      pupilRole: 'Superhero（超级英雄）',
      scene: [
        'You are a superhero. This morning you helped a cat down from a tree. Now Rilo from the school newspaper calls you.',
        '你是一名超级英雄。今天早上，你把一只小猫从树上救了下来。现在，校报的小记者 Rilo 打来了电话。',
      ],
      words: ['fly', 'strong', 'cape'],
      opening: [
        'Hello! I write for the school newspaper. What is your superhero name?',
        '你好！我是校报的记者。你的英雄名字叫什么？',
      ],
      goals: [
        {
          en: 'Say your superhero name.',
          zh: '说出你的英雄名字。',
          said: /\b(name is|name's|i am|i'm|call me)\b/i,
          asks: [
            ['What do people call you?', '大家叫你什么？'],
            ['Are you Super Star or Captain Cloud?', '你是超级之星，还是云朵队长？'],
          ],
          answers: ['My name is Super Star.', 'I am Captain Cloud.'],
          praise: ['What a cool name!', '多酷的名字啊！'],
        },
        {
          en: 'Say what you can do.',
          zh: '说说你有什么本领。',
          said: /\b(can|strong|fast)\b/i,
          asks: [
            ['What can you do?', '你会做什么？'],
            ['Can you fly, or can you run very fast?', '你会飞，还是跑得特别快？'],
          ],
          answers: ['I can fly, and I am very strong.', 'I can run as fast as a train.'],
          praise: ['Wow, that is amazing!', '哇，太厉害了！'],
        },
        {
          en: 'Say what you wear.',
          zh: '说说你穿什么。',
          said: /\b(wear|cape|mask|hat|boots|shoes|shirt|coat|gloves|clothes)\b/i,
          asks: [
            ['What do you wear?', '你穿什么？'],
            ['Do you have a cape or a mask?', '你有披风或者面具吗？'],
          ],
          answers: ['I wear a red cape and blue boots.', 'I wear a black mask and a gold hat.'],
          praise: ['I can draw that for the newspaper!', '我可以把它画在报纸上！'],
        },
      ],
      chat: [
        {
          asks: [['Who do you help?', '你帮助谁？']],
          answers: ['I help children and animals.', 'I help old people in my city.'],
        },
        {
          asks: [['What does a superhero eat for breakfast?', '超级英雄早餐吃什么？']],
          answers: ['I eat eggs and bread, and I drink milk.', 'I eat ten bananas!'],
        },
      ],
      closing: [
        'Thank you, superhero! Our readers will love your story.',
        '谢谢你，超级英雄！读者们一定会喜欢你的故事。',
      ],
    },
  },
  {
    title: 'Unit 3 A day at the zoo',
    picture: 'zoo',
    questions: [
      {
        ask: 'What animals can you see?',
        zh: '你能看见哪些动物？',
        answer: 'I can see a monkey, a panda and an elephant.',
        explain: '说三样东西时，最后一样的前面加 and；elephant 前面用 an。',
        example: 'I can see a cat, a dog and a duck.',
      },
      {
        ask: 'Which animal is the biggest?',
        zh: '哪一只动物最大？',
        answer: 'The elephant is the biggest.',
        explain: '“最大的”是 the biggest。',
        example: 'The duck is the smallest.',
      },
      {
        ask: 'What do monkeys like to eat?',
        zh: '猴子喜欢吃什么？',
        answer: 'They like to eat bananas.',
        explain: '前面说过的 monkeys 用 They 代替。',
      },
      {
        ask: 'What is your favourite animal? Why?',
        zh: '你最喜欢什么动物？为什么？',
        answer: 'My favourite animal is the panda because it is so cute.',
        explain: '用 My favourite animal is … 回答，再用 because 说出原因。',
      },
    ],
    call: {
      topic: 'Helping at the zoo',
      title: '动物园小帮手',
      riloRole: 'Zookeeper（动物饲养员）',
      pupilRole: 'Helper（小帮手）',
      scene: [
        'Today you are a helper at the zoo. Rilo is busy with the tigers and calls you to ask about the other animals.',
        '今天你在动物园当小帮手。Rilo 正忙着照顾老虎，于是打来电话，问问你其他动物的情况。',
      ],
      words: ['panda', 'monkey', 'eat'],
      opening: [
        'Good morning, little helper! Which animals do you want to visit first?',
        '早上好，小帮手！你想先去看哪种动物？',
      ],
      goals: [
        {
          en: 'Choose the animals that you want to visit.',
          zh: '选择你想去看的动物。',
          said: /\b(pandas?|monkeys?|elephants?|tigers?|lions?|giraffes?|bears?|birds?|zebras?|penguins?|rabbits?)\b/i,
          asks: [
            [
              'We have pandas, monkeys and elephants. Which ones do you like?',
              '我们有熊猫、猴子和大象。你喜欢哪一种？',
            ],
            ['Do you want to see the pandas or the monkeys?', '你想看熊猫还是猴子？'],
          ],
          answers: ['I want to visit the pandas first.', "Let's go to the monkeys!"],
          praise: ['Good idea!', '好主意！'],
        },
        {
          en: 'Say what you give them to eat.',
          zh: '说说你喂它们吃什么。',
          said: /\b(bananas?|bamboo|apples?|carrots?|grass|leaves|fish|meat|fruit|vegetables|food)\b/i,
          asks: [
            ['They are hungry. What can you give them?', '它们饿了。你可以给它们吃什么？'],
            [
              'We have bananas, carrots and bamboo. What do you want to give them?',
              '我们有香蕉、胡萝卜和竹子。你想给它们吃什么？',
            ],
          ],
          answers: ['I can give them some bamboo.', 'I have some bananas for them.'],
          praise: ['Yummy! They love that.', '真香！它们最爱吃这个。'],
        },
        {
          en: 'Say what they are doing.',
          zh: '说说它们在做什么。',
          said: /\b(eating|sleeping|playing|running|jumping|climbing|swimming|drinking|sitting|looking|dancing)\b/i,
          asks: [
            ['What are they doing now?', '它们现在在做什么？'],
            ['Are they eating, playing or sleeping?', '它们在吃东西、玩耍还是睡觉？'],
          ],
          answers: ['They are eating and playing.', 'They are sitting under a tree.'],
          praise: ['How cute!', '真可爱！'],
        },
      ],
      chat: [
        {
          asks: [['What is the weather like at the zoo today?', '今天动物园的天气怎么样？']],
          answers: ['It is sunny and hot.', 'It is cold and windy.'],
        },
        {
          asks: [['Do you want to work in a zoo one day?', '你以后想在动物园工作吗？']],
          answers: ['Yes, I do. I love animals.', 'No, I want to be a doctor.'],
        },
      ],
      closing: ['You are a great helper! See you at the gate.', '你真是个好帮手！我们门口见。'],
    },
  },
  {
    title: 'Unit 4 Hello from the moon',
    picture: 'moon',
    questions: [
      {
        ask: 'Where is the boy?',
        zh: '男孩在哪里？',
        answer: 'He is on the moon.',
        explain: '“在月球上”是 on the moon。',
        example: 'She is in the garden.',
      },
      {
        ask: 'What can you see in the sky?',
        zh: '你在天空中看见了什么？',
        answer: 'I can see the Earth and some stars.',
        explain: '地球只有一个，前面用 the：the Earth。',
        example: 'I can see the sun and two birds.',
      },
      {
        ask: 'What do you want to take to the moon?',
        zh: '你想带什么去月球？',
        answer: 'I want to take my camera and some chocolate.',
        explain: '用 I want to take … 说出你想带的东西。',
      },
      {
        ask: 'Do you want to live on the moon? Why?',
        zh: '你想住在月球上吗？为什么？',
        answer: "No, I don't, because there are no trees and no friends there.",
        explain: '先回答想不想，再用 because 说出原因。',
      },
    ],
    call: {
      topic: 'Calling home from the moon',
      title: '月球来电',
      riloRole: 'Friend on Earth（地球上的朋友）',
      pupilRole: 'Astronaut（宇航员）',
      scene: [
        'You are an astronaut, and today you are on the moon. Your friend Rilo calls you from Earth.',
        '你是一名宇航员，今天登上了月球。你的好朋友 Rilo 从地球打来了电话。',
      ],
      words: ['moon', 'stars', 'Earth'],
      opening: [
        'Hello, moon! This is Rilo on Earth. How are you?',
        '你好，月球！我是地球上的 Rilo。你好吗？',
      ],
      goals: [
        {
          en: 'Say how you are.',
          zh: '说说你感觉怎么样。',
          said: /\b(fine|good|great|happy|well|tired|ok|okay|cold|hungry|excited)\b/i,
          asks: [
            ['Are you happy up there?', '你在上面开心吗？'],
            ['Are you happy or tired?', '你开心还是累？'],
          ],
          answers: ['Hello, Rilo! I am fine, thank you.', 'I am very happy here!'],
          praise: ['That is good to hear!', '听你这么说，我真高兴！'],
        },
        {
          en: 'Say what you can see.',
          zh: '说说你能看见什么。',
          said: /\b(see|stars?|earth|sun|mountains?|sky)\b/i,
          asks: [
            ['What can you see from the moon?', '你在月球上能看见什么？'],
            ['Can you see the Earth or the stars?', '你能看见地球或者星星吗？'],
          ],
          answers: ['I can see the Earth. It is blue and beautiful.', 'I can see many stars.'],
          praise: ['Wow! I want to see that, too.', '哇！我也想看看。'],
        },
        {
          en: 'Say what you can bring home.',
          zh: '说说你能带什么回家。',
          said: /\b(bring|take|stones?|rocks?|photos?|pictures?|presents?|gifts?)\b/i,
          asks: [
            ['What can you bring home for me?', '你能给我带什么回来？'],
            ['Can you bring me a stone or a photo?', '你能给我带一块石头或者一张照片吗？'],
          ],
          answers: ['I can bring you a little stone.', 'I can take a photo for you.'],
          praise: ['Thank you! You are a good friend.', '谢谢你！你真是我的好朋友。'],
        },
      ],
      chat: [
        {
          asks: [['What do you eat on the moon?', '你在月球上吃什么？']],
          answers: ['I eat rice and chicken.', 'I eat space noodles!'],
        },
        {
          asks: [['When are you coming home?', '你什么时候回家？']],
          answers: ['I am coming home on Sunday.', 'I am coming home next week.'],
        },
      ],
      closing: ['Have a safe trip home! Goodbye, moon!', '祝你一路平安！再见，月球！'],
    },
  },
];

/**
 * `map` also passes an index and the whole array, which are ignored here, so the function can be
 * handed over by name. Like `inEnglish` it is a constant and isn't hoisted: both have to stand
 * above `adventureCalls`, which calls them while the module loads.
 */
const english = ([en]: Line) => en;
/**
 * Returns these two fields and drops whatever else the argument has. For a chat entry that is the
 * complete step; for a goal it is only a part, which has to be spread over the goal so that `en`,
 * `zh` and `said` aren't lost.
 */
const inEnglish = ({ asks, answers }: Step) => ({ asks: asks.map(english), answers });

/**
 * In both objects the order of the spreads counts: the English values follow `...call` and
 * `...goal` and so replace the pairs; put first, they would be overwritten by them again. The
 * praise `['That is great news!', '真是个好消息！']` thus ends up as 'That is great news!'. The copies
 * are shallow: `scene`, `words` and `answers` are the same arrays as in `adventures`, and a change
 * to one would show in both. A unit's `picture` and `questions` aren't part of the call and stay
 * behind.
 */
export const adventureCalls: CallStory[] = adventures.map(({ call }) => ({
  ...call,
  level: 'A1',
  opening: english(call.opening),
  goals: call.goals.map((goal) => ({ ...goal, ...inEnglish(goal), praise: english(goal.praise) })),
  chat: call.chat.map(inEnglish),
  closing: english(call.closing),
}));

/** Rilo's lines, by their English text. */
export const adventuresInChinese: Record<string, string> = Object.fromEntries(
  adventures.flatMap(({ call: { opening, goals, chat, closing } }) => [
    opening,
    ...[...goals, ...chat].flatMap(({ asks }) => asks),
    ...goals.map(({ praise }) => praise),
    closing,
  ]),
);

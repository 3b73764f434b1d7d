/*
 * Supplies the script for spoken practice: role-play stories with goals, free talk built from
 * question and answer steps, and an evaluation in three stages. A story runs from its opening
 * through the goals, if it has any, to the chat and the closing line. Both goals and evaluation
 * questions build on the same step shape, so what Rilo asks is kept beside what a pupil could
 * reply. The evaluation has its own greeting and closing, with four steps in each of the first two
 * stages and twenty in the last. The short lines at the end belong to no single story.
 */
import { adventureCalls } from './adventures.ts';

/** What Rilo can ask, and what a pupil could answer. */
export interface Step {
  /** The later ones are for a pupil who has not found an answer yet. */
  asks: string[];
  /**
   * Model replies, not a list of the accepted ones: in a goal it is `said` that decides. Each
   * model reply of a goal here does match that goal's own pattern, as "A glass of milk, please."
   * matches through "milk", and a new one should do so too, or a pupil who repeats it would not
   * reach the goal.
   */
  answers: string[];
}

/**
 * A step that can be completed. `said` looks for a telling word, not for a correct sentence, so
 * "fish" alone is enough to order food. The patterns ignore case and carry no `g` flag, which
 * means that `test` keeps no position between calls and the same object can be used again for the
 * next answer or the next pupil.
 */
interface Goal extends Step {
  /**
   * Names the task without giving the words away: "Ask the price." leaves it to the pupil to find
   * "How much is it?", which stands in `answers`.
   */
  en: string;
  zh: string;
  /** Matches what a pupil says who has reached the goal. */
  said: RegExp;
  /**
   * Has to fit whatever wording matched `said`, so it repeats nothing the pupil chose: "Good
   * choice!" suits soup as well as pizza. It can also carry the reply itself: after "How much is
   * it?" the line is "It is only thirty yuan."
   */
  praise: string;
}

/** A scene for a call with Rilo. */
export interface CallStory {
  level: string;
  topic: string;
  /** What the lesson is called. */
  title: string;
  /**
   * English and Chinese share one string here, with the Chinese in full-width brackets, unlike
   * `scene`, which keeps the two languages apart.
   */
  riloRole: string;
  pupilRole: string;
  scene: [en: string, zh: string];
  /**
   * May already put the first question. In `weekendCall` it asks about the weekend, which is why
   * the first chat step there has an empty `asks`. Change this line and the answers of the step
   * that follows must still fit.
   */
  opening: string;
  /**
   * The order matters, since the lines follow on from each other: the restaurant takes the order
   * for food, then for a drink, and then serves the meal. The list may be empty, as in
   * `weekendCall`, so code that reads it can't count on a first goal.
   */
  goals: Goal[];
  /** What they go on to talk about. */
  chat: Step[];
  /**
   * Asks nothing, so that the talk can end here. It should follow on from the last chat step
   * whichever answer was given there.
   */
  closing: string;
  /** Words of the lesson that fit in. */
  words?: string[];
}

/**
 * The patterns for food and drink need whole words, in the singular or plural where `s?` allows
 * it, so "rice" does not match inside "price". The one for thanks has no boundary at its end, and
 * "Thank you" and "thanks" both count. The `asks` of that last goal are not questions: they hand
 * over food and cake to give the pupil a reason to say it.
 */
export const restaurantCall: CallStory = {
  level: 'A1',
  topic: 'Ordering food in a restaurant',
  title: '在餐馆点餐',
  riloRole: 'Waiter（服务员）',
  pupilRole: 'Customer（顾客）',
  scene: [
    'You are hungry and go to a small restaurant. The waiter asks what you would like to eat and drink.',
    '你饿了，来到一家小餐馆。服务员问你想吃什么、喝什么。',
  ],
  opening: 'Hello! Welcome to our restaurant. What would you like to eat?',
  goals: [
    {
      en: 'Say what you would like to eat.',
      zh: '说出你想吃什么。',
      said: /\b(noodles?|rice|fish|soup|chicken|dumplings?|eggs?|bread|cakes?|beef|salad|vegetables|pizza)\b/i,
      asks: ['We have noodles, rice and fish. What would you like?', 'Do you like noodles or rice?'],
      answers: ["I'd like some noodles, please.", 'Can I have fish and rice, please?'],
      praise: 'Good choice!',
    },
    {
      en: 'Ask for a drink.',
      zh: '点一杯饮料。',
      said: /\b(water|juice|milk|tea|cola|drinks?)\b/i,
      asks: ['And what would you like to drink?', 'We have water, milk and juice. Which one would you like?'],
      answers: ['Can I have some apple juice, please?', 'A glass of milk, please.'],
      praise: 'Sure, no problem!',
    },
    {
      en: 'Say thank you.',
      zh: '道谢。',
      said: /\bthank/i,
      asks: ['Here is your food. Enjoy your meal!', 'And here is a little cake for you. It is free!'],
      answers: ['Thank you very much!', 'Thank you. It looks great!'],
      praise: "You're welcome!",
    },
  ],
  chat: [
    {
      asks: ['How is the food? Do you like it?'],
      answers: ['Yes, it is very good.', 'I like it very much.'],
    },
    {
      asks: ['Would you like some ice cream, too?'],
      answers: ['Yes, please. I like ice cream.', 'No, thank you. I am full.'],
    },
  ],
  closing: 'Thank you for coming. See you next time!',
  words: ['noodles', 'rice', 'juice'],
};

/**
 * `scar(f|ves)` covers both "scarf" and "scarves", which a plain `s?` could not. For the price,
 * "how much", "price" or "cost" is enough, so "What is the price?" counts although it is not among
 * the model answers. The second ask of that goal says "price" itself and gives more help than the
 * first.
 */
export const giftCall: CallStory = {
  level: 'A1',
  topic: 'Buying a birthday gift',
  title: '挑选生日礼物',
  riloRole: 'Shop assistant（店员）',
  pupilRole: 'Customer（顾客）',
  scene: [
    "It is your friend's birthday tomorrow. You are in a clothes shop and want to buy a gift.",
    '明天是你朋友的生日。你来到一家服装店，想买一份礼物。',
  ],
  opening: 'Good morning! Can I help you?',
  goals: [
    {
      en: 'Say what you want to buy.',
      zh: '说出你想买什么。',
      said: /\b(hats?|caps?|shirts?|t-shirts?|skirts?|dress|shoes|socks|scar(f|ves)|coats?|sweaters?|gloves|gift)\b/i,
      asks: ['We have hats, scarves and T-shirts. What do you want to buy?', 'Do you want a hat or a scarf?'],
      answers: ['Yes, please. I want to buy a hat for my friend.', 'I am looking for a scarf.'],
      praise: 'What a nice gift!',
    },
    {
      en: 'Say which colour you like.',
      zh: '说出你喜欢的颜色。',
      said: /\b(red|blue|green|yellow|white|black|pink|purple|orange|brown)\b/i,
      asks: ['What colour would you like?', 'We have it in red, blue and green. Which one do you like?'],
      answers: ['I like the blue one.', 'My friend likes red. A red one, please.'],
      praise: 'That is a beautiful colour!',
    },
    {
      en: 'Ask the price.',
      zh: '询问价格。',
      said: /\b(how much|price|cost)\b/i,
      asks: ['Here it is. Do you have a question for me?', 'Would you like to know the price? Just ask me!'],
      answers: ['How much is it?', 'How much does it cost, please?'],
      praise: 'It is only thirty yuan.',
    },
  ],
  chat: [
    {
      asks: ['How old is your friend?'],
      answers: ['My friend is nine years old.', 'She is ten.'],
    },
    {
      asks: ['Do you want to write a birthday card, too?'],
      answers: ['Yes, good idea!', 'No, thank you. I have one at home.'],
    },
  ],
  closing: 'Happy birthday to your friend! Goodbye!',
};

/**
 * A talk without goals, carried by `chat` alone. Its first step has answers but no question of its
 * own, because the opening has just asked it; a question added there would be the second in a row.
 * The last step settles a time, which "See you tomorrow!" picks up.
 */
export const weekendCall: CallStory = {
  level: 'A1',
  topic: 'Talking about the weekend',
  title: '聊聊周末',
  riloRole: 'Friend（朋友）',
  pupilRole: 'Friend（朋友）',
  scene: [
    'It is Friday afternoon. Your friend calls you to talk about the weekend.',
    '星期五下午，朋友打来电话，和你聊聊周末。',
  ],
  opening: 'Hi! It is Friday! What do you do at the weekend?',
  goals: [],
  chat: [
    {
      asks: [],
      answers: ['I play football with my friends.', 'I go to the park with my family.'],
    },
    {
      asks: ['I like to swim. What do you like to do?'],
      answers: ['I like to read books.', 'I like to ride my bike.'],
    },
    {
      asks: ['It will be sunny tomorrow. Where can we go?'],
      answers: ['We can go to the park.', "Let's go to the zoo!"],
    },
    {
      asks: ['What can we take with us?'],
      answers: ['We can take some apples and water.', 'I can take my kite.'],
    },
    {
      asks: ['What time can we meet?'],
      answers: ['We can meet at nine.', "Let's meet at ten o'clock."],
    },
  ],
  closing: 'Perfect! See you tomorrow!',
};

/**
 * A story missing from this list can still be imported by its own name, but code that goes through
 * the list won't meet it. The spread copies the entries of `adventureCalls` once, when the module
 * loads, and places them after the three stories above; the story objects themselves are shared,
 * not cloned.
 */
export const callStories = [restaurantCall, giftCall, weekendCall, ...adventureCalls];

/** Rilo's first line in every evaluation, as the app has it. */
export const evaluationGreeting =
  "Hello! I'm Rilo. It's nice to meet you. Could you please tell me your name?";
/** An English name may be any pupil's. */
export const evaluationGreetingAnswers = ['My English name is Sunny. Nice to meet you, too!'];

/** The three stages of an evaluation: simple questions, everyday topics, opinions. The last takes three of five minutes. */
export const evaluationStages: Step[][] = [
  [
    { asks: ['How old are you?'], answers: ['I am nine years old.'] },
    { asks: ['What is your favourite colour?'], answers: ['My favourite colour is blue.'] },
    { asks: ['Do you have a pet?'], answers: ['Yes, I have a small white cat.'] },
    { asks: ['What can you see in your room?'], answers: ['I can see a bed, a desk and many books.'] },
  ],
  [
    {
      asks: ['What do you do after school?'],
      answers: ['I do my homework and then I play football with my friends.'],
    },
    {
      asks: ['Tell me about your family.'],
      answers: ['There are four people in my family. My dad is a doctor and my mum is a teacher.'],
    },
    {
      asks: ['What did you do last weekend?'],
      answers: ['I went to the park with my family and we had a picnic.'],
    },
    {
      asks: ['What is your school like?'],
      answers: ['My school is big and there are many trees. I like my teachers.'],
    },
  ],
  [
    {
      asks: ['Do you think children should have a phone? Why?'],
      answers: ['I think so, because we can call our parents when we need help.'],
    },
    {
      asks: ['Which is better, living in a city or in a village? Why?'],
      answers: ['I think a village is better because the air is clean, but a city has more schools.'],
    },
    {
      asks: ['Should pupils help at home? What do you think?'],
      answers: ['Yes, they should. If we help our parents, they have more time for us.'],
    },
    {
      asks: ['What makes a good friend?'],
      answers: ['A good friend is kind and listens to you when you are sad.'],
    },
    {
      asks: ['Which season do you like best? Why?'],
      answers: ['I like summer best because I can swim and eat ice cream.'],
    },
    {
      asks: ['What do you want to be when you grow up? Why?'],
      answers: ['I want to be a doctor because I can help sick people.'],
    },
    {
      asks: ['Which is the better pet, a cat or a dog? Why?'],
      answers: ['I think a dog is better because it can run and play with me.'],
    },
    {
      asks: ['Should children go to bed early? Why?'],
      answers: ['Yes, because they feel better and learn more the next day.'],
    },
    {
      asks: ['Do you like books or films better? Why?'],
      answers: ['I like books better because I can read them in bed every night.'],
    },
    {
      asks: ['Is it good to have a lot of homework? What do you think?'],
      answers: ["I don't think so, because children also need time to play."],
    },
    {
      asks: ['What is the best way to go to school? Why?'],
      answers: ['I think walking is the best way because it is good for us.'],
    },
    {
      asks: ['Is it better to study alone or with friends? Why?'],
      answers: ['I think it is better with friends because we can help each other.'],
    },
    {
      asks: ['What makes a good teacher?'],
      answers: ['A good teacher is kind and makes the lessons fun.'],
    },
    {
      asks: ['Do you think English is important? Why?'],
      answers: ['Yes, because I can talk with people from other countries.'],
    },
    {
      asks: ['What can we do to keep our city clean?'],
      answers: ['We can put our rubbish in the bin, and we can plant more trees.'],
    },
    {
      asks: ['Should pupils wear a school uniform? What do you think?'],
      answers: ['Yes, I think so. It looks nice, and nobody has to think about clothes.'],
    },
    {
      asks: ['Which festival do you like best? Why?'],
      answers: ['I like the Spring Festival because my whole family is at home.'],
    },
    {
      asks: ['What is more important in a game, winning or having fun?'],
      answers: ['I think having fun is more important, but I like to win, too.'],
    },
    {
      asks: ['What would you do with a free day?'],
      answers: ['I would go to the zoo with my family and take many photos.'],
    },
    {
      asks: ['What would you like to learn next? Why?'],
      answers: ['I would like to learn to play the piano because I love music.'],
    },
  ],
];
/**
 * Praises the talk and not a particular answer, so it fits however the evaluation went.
 */
export const evaluationClosing = 'Thank you for talking with me. You did a great job!';
export const evaluationClosingAnswers = ['Thank you. Goodbye!'];

/** For who goes on talking after the last line. */
export const farewell = 'Goodbye! Have a nice day!';
/** What Rilo says to an answer that reaches no goal: it has to fit a name as well as an order. */
export const reactions = ['Great!', 'OK!', 'All right!'];
/** Without any English in it. */
export const notUnderstood = 'Sorry, I did not hear you. Can you say it again?';
/** To a child in need. */
export const inNeed = 'I am so sorry. You are not alone. Please tell your mum, your dad or your teacher now.';

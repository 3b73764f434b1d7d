/** An answer in the pupil's own words, and what the AI teacher says of it. */
export interface OwnWords {
  said: string;
  score: number;
  feedback: string;
  /** The teacher's own version, where it isn't the reference answer. */
  improved?: string;
}

const own = (said: string, score: number, feedback: string, improved?: string): OwnWords => ({
  said,
  score,
  feedback,
  improved,
});

/**
 * What a third grader says, by the reference answer; whatever isn't listed she says like the reference. To make a sentence
 * she is given a word.
 */
export const ownWords: Record<string, OwnWords> = {
  // Sky and garden
  'It is sunny today.': own('Today is sunny day.', 76, '意思说清楚了！说天气用 It is … 开头更自然。'),
  'I can see the moon and many stars.': own(
    'I can see moon and star.',
    70,
    '月亮只有一个，前面要加 the；星星有很多颗，要说 stars。',
  ),
  'I make a snowman.': own(
    'I make a snowman with my brother.',
    98,
    '句子完整，还说出了和谁一起，真棒！',
    'I make a snowman with my brother.',
  ),
  'The moon comes out at night.': own(
    'The moon come out at night.',
    86,
    'the moon 只有一个，come 后面要加 s。',
  ),
  'I can see a star over there.': own('I can see a star there.', 92, '说得很好！“那边”也可以说 over there。'),
  'We play in the snow in winter.': own(
    'We play snow in winter.',
    68,
    '“在雪地里玩”要说 play in the snow，别漏掉 in the。',
  ),
  'There is a tall tree in the garden.': own(
    'The garden have a tall tree.',
    52,
    '说某处有什么东西，不用 have，用 There is …。',
  ),
  'This flower smells nice.': own('This flower is nice.', 65, '“很好闻”要用 smells。is nice 只是说花很好。'),

  // On the road
  'I go to school by bus.': own(
    'I go to school by foot.',
    82,
    '意思对了！走路去要说 on foot，不说 by foot。',
    'I go to school on foot.',
  ),
  'Yes, I can. I ride it in the park.': own('Yes, I can.', 90, '回答正确！还可以再说一句，你在哪里骑车。'),
  'It has four wheels.': own('It have four wheel.', 62, '主语是 it，要用 has；四个轮子是复数，说 wheels。'),
  'When does the train leave?': own(
    'What time the train leave?',
    64,
    '问句里少了 does，要放在 the train 前面。',
    'What time does the train leave?',
  ),
  'What colour is your car?': own('What colour your car is?', 72, '在问句里，is 要放到 your car 前面。'),
  'They go to the station by taxi.': own('By taxi.', 85, '听对了！试着把它说成一个完整的句子。'),
  'The train leaves at nine.': own(
    'The train leave at nine.',
    88,
    '时间听对了。the train 是一列，leave 要加 s。',
  ),
  "They are going to Grandpa's home.": own(
    'They go to the station.',
    45,
    '车站只是半路。再听一听汤姆问妈妈的第一句话。',
  ),
  'It carries vegetables.': own(
    'It takes vegetables to the city.',
    97,
    '又准确又完整，连送到哪里都说了！',
    'It takes vegetables to the city.',
  ),
  'They sing songs.': own(
    'They are sing songs.',
    74,
    'are 后面不能直接用 sing：去掉 are，或者说 are singing。',
  ),
  'My mum goes to work by car.': own('My mum go to work by car.', 86, 'my mum 就是“她”，go 要变成 goes。'),
  'I ride my bike in the park.': own('I ride bike in the park.', 84, 'bike 前面少了 my 或者 a。'),
  'The train leaves at eight.': own(
    'The train is eight.',
    40,
    '这句话说的是“火车是八”。“开”要用 leaves，“八点”说 at eight。',
  ),
  'I can see a ship on the sea.': own('I can see a ship in the sea.', 88, '船浮在海面上，用 on the sea。'),

  // Clothes
  'I am wearing a blue shirt.': own(
    'I am wearing a pink dress.',
    98,
    '颜色和衣服都说清楚了，真棒！',
    'I am wearing a pink dress.',
  ),
  'I wear a coat and a scarf.': own(
    'I wear coat and hat.',
    78,
    'coat 和 hat 前面都要加 a。',
    'I wear a coat and a hat.',
  ),
  'I need an umbrella.': own('I need a umbrella.', 88, 'umbrella 以元音开头，前面要用 an。'),
  'He wears a white shirt to school.': own(
    'He wear white shirt to school.',
    72,
    '说的是 he，wear 要加 s；white shirt 前面要加 a。',
  ),
  'Her new dress is pink.': own('She new dress is pink.', 74, '“她的”是 her，she 是“她”。'),
  "I can't find my other sock.": own(
    "I don't find my sock.",
    58,
    '“找不到”说 can’t find，“另一只”是 other。',
  ),

  // At home
  'There is a bed and a lamp in my bedroom.': own(
    'There is a bed and a desk in my bedroom.',
    98,
    '句型用得很准，回答得很完整！',
    'There is a bed and a desk in my bedroom.',
  ),
  'I go to bed at nine.': own(
    'I go to bed in half past nine.',
    84,
    '几点钟前面用 at，不用 in。',
    'I go to bed at half past nine.',
  ),
  'I fly my kite in the park.': own('I fly kite in the park.', 85, 'kite 前面少了 my 或者 a。'),
  'The bed is new.': own('The bed.', 80, '听对了！再加上 is new，就是完整的句子。'),
  'They will fly a kite.': own(
    'They fly a kite in the park.',
    86,
    '这是等一会儿才做的事，用 will fly 更准确。',
  ),
  'It is eighty years old!': own('It is eighteen years old.', 50, 'eighteen 是十八，eighty 才是八十。'),
  'No, it is five minutes slow.': own('No, it is slow.', 84, '答对了！还可以说出慢了几分钟。'),
  'It sings every hour.': own('Because it sing every hour.', 86, '原因找对了。it 后面的 sing 要加 s。'),
  'We live in a small house.': own('We live in a small home.', 87, '“房子”是 house，home 是“家”。'),
  'The cat is sitting by the window.': own(
    'The cat is sit by the window.',
    78,
    '“正坐着”是 is sitting，别忘了 ing。',
  ),
  'My kite is under the bed.': own(
    'My kite is in the bed.',
    56,
    'in the bed 是“在被窝里”，“在床底下”要用 under。',
  ),
  house: own('My grandma lives in a big house.', 98, '句子完整，意思清楚！'),
  door: own('The door is open.', 95, '说得很对！还可以说是谁的门。'),
  window: own(
    'I can see tree from the window.',
    80,
    'tree 前面要加 a；看见好几棵就说 trees。',
    'I can see a tree from the window.',
  ),
  bed: own('My cat sleeps on my bed.', 98, '又对又有趣，真棒！'),
  lamp: own('My lamp is small and yellow.', 97, '大小和颜色都说到了！'),
  clock: own('The clock on the wall is old.', 98, '能说出 on the wall，真厉害！'),
  cup: own('I drink milk with a cup.', 82, '“用杯子喝”说 drink from a cup。', 'I drink milk from a cup.'),
  kite: own('My dad and I fly a kite in the park.', 98, '谁、做什么、在哪里，都说清楚了！'),
};

// The calls with Rilo, as the app gets them and as Rilo speaks them.
import { recordAs, speech } from './spoken.ts';
import {
  type CallStory,
  callStories,
  evaluationClosing,
  evaluationGreeting,
  evaluationStages,
  farewell,
  inNeed,
  notUnderstood,
  reactions,
} from './texts/calls.ts';

const byPlace = (texts: string[]) => Object.fromEntries(texts.map((text, at) => [at + 1, text]));

export function callElement({ level, topic, riloRole, pupilRole, scene, opening, goals, chat }: CallStory) {
  const [EN, ZH] = scene;
  const suggestions = (goals[0] ?? chat[0])?.answers;
  return {
    level,
    'AI Role': riloRole,
    'User Role': pupilRole,
    content: topic,
    Scenario: [{ EN, ZH }],
    Goals: byPlace(goals.map(({ en }) => en)),
    Goals_zh: byPlace(goals.map(({ zh }) => zh)),
    first: [
      { Dialogue: [{ EN: opening, tts: speech(opening, 'Rilo').audio }] },
      { 'Suggestion Response': suggestions },
    ],
  };
}

// A line without its sound would end the call: whatever Rilo may say is spoken ahead.
const lines = [
  ...callStories.flatMap(({ opening, goals, chat, closing }) => [
    opening,
    ...[...goals, ...chat].flatMap(({ asks }) => asks),
    ...goals.map(({ praise }) => praise),
    closing,
  ]),
  ...evaluationStages.flat().flatMap(({ asks }) => asks),
  evaluationClosing,
  notUnderstood,
  inNeed,
  farewell,
  ...reactions,
];
for (const line of lines) speech(line, 'Rilo');

// The app carries the first line of an evaluation in its code, and knows its sound by this path.
recordAs('d/a/helloimriloitsnicetomeetyldyoupleasetellmeyourname.aac', [
  { text: evaluationGreeting, speaker: 'Rilo' },
]);

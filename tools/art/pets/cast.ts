// Who is in the cards: where each pet lives, what it plays with as a child and what it becomes.
import { type Tone, tones } from '../kit.ts';
import type { hats, things } from './costumes.ts';
import type { Home } from './grounds.ts';
import type { Limbs } from './parts.ts';
import type { Kind } from './species.ts';

interface Part {
  home: Home;
  /** Of its egg, its scarf and the plate with its name. */
  tone: Tone;
  toy: keyof typeof things;
  hat: keyof typeof hats;
  tool: keyof typeof things;
  cape?: Tone;
  /** Clothes that cover the grown pet's fur. */
  suit?: Limbs;
  /** Where a head of another shape carries its hat. */
  hatAt?: { y: number; scale: number };
}

/** The sample content names their pictures by these words. */
export const cast: Record<Kind, Part> = {
  fox: {
    home: 'forest',
    tone: tones.purple,
    toy: 'balloon',
    hat: 'wizard',
    tool: 'wand',
    cape: tones.purple,
  },
  rabbit: { home: 'forest', tone: tones.coral, toy: 'carrot', hat: 'chef', tool: 'cake' },
  panda: { home: 'forest', tone: tones.green, toy: 'bamboo', hat: 'headband', tool: 'pole' },
  owl: { home: 'forest', tone: tones.gold, toy: 'book', hat: 'scholar', tool: 'book' },
  penguin: { home: 'water', tone: tones.red, toy: 'fish', hat: 'captain', tool: 'compass', cape: tones.red },
  seal: { home: 'water', tone: tones.coral, toy: 'ball', hat: 'goggles', tool: 'pearl' },
  frog: {
    home: 'water',
    tone: tones.purple,
    toy: 'lotus',
    hat: 'top',
    tool: 'microphone',
    hatAt: { y: -38, scale: 0.72 },
  },
  lion: { home: 'plain', tone: tones.red, toy: 'balloon', hat: 'crown', tool: 'sceptre', cape: tones.red },
  elephant: { home: 'plain', tone: tones.gold, toy: 'apple', hat: 'helmet', tool: 'bucket' },
  tiger: { home: 'plain', tone: tones.sky, toy: 'ball', hat: 'laurel', tool: 'cup', cape: tones.sky },
  cat: { home: 'town', tone: tones.coral, toy: 'fish', hat: 'detective', tool: 'glass', cape: tones.brown },
  dog: {
    home: 'town',
    tone: tones.sky,
    toy: 'bone',
    hat: 'space',
    tool: 'flag',
    suit: { fur: tones.white, paw: tones.sky, belly: '#D6F0FF' },
  },
  dragon: { home: 'magic', tone: tones.coral, toy: 'lollipop', hat: 'horned', tool: 'shield' },
  unicorn: { home: 'magic', tone: tones.purple, toy: 'hearts', hat: 'tiara', tool: 'wand', cape: tones.pink },
};

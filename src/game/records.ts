import { readJson } from '@/base/json';
import { as, listOf, listOrEmpty, numbers, type Reader, recordOf, wholeList } from '@/base/reading';

/** A pet at one of its levels: 1 a baby, 2 half-grown, 3 grown up. */
export interface PetKind {
  /** The `card_id` of its definition. */
  id: number;
  lv: number;
}

/** A card that a pupil owns. Equal cards are entries of their own; the newest comes first. */
export interface PetCard extends PetKind {
  /** 1 while the card is offered to a friend. */
  give?: number;
}

const readCardList = wholeList(recordOf<PetCard>(numbers('id', 'lv', 'give')));

/**
 * The cards in the newest of a pupil's game documents. Only a pupil without documents has none yet. Of a reply in another
 * form nothing is known, and nothing may be written in its place.
 */
export const readCards: Reader<PetCard[]> = (reply) => {
  const documents = as.list(reply);
  if (!documents?.length) return documents && [];
  return readCardList(readJson(as.text(as.record(documents[0])?.content)));
};

type Levelled<Name extends string> = Record<`${Name}_${1 | 2 | 3}`, string>;

/** A pet of the catalogue. */
export interface PetCardDefinition extends Levelled<'card_info'>, Levelled<'card_prompt'> {
  card_id: number;
  card_name: string;
  /** 1 for a pet that can be drawn and is listed. */
  card_gift: number;
  /** How often it is drawn, against the sum of all. */
  card_play: number;
  card_tag: string;
  card_subject: string;
  /** The picture's name at each level. */
  images: string[];
}

export const readPets = listOf(
  recordOf<PetCardDefinition>({ card_id: 'number', images: listOrEmpty(as.text) }),
);

/** What draws, breeding and chats cost. */
export interface PetGameConfig {
  pull_cup?: PriceRange[];
  /** "1/4": one chance of a grown pet against four of a half-grown one. */
  gem_gold_ratio?: string;
  chat_cup?: number;
}

/** A draw costs `cup` cups for who owns from `int` to `out` cards. */
export interface PriceRange {
  int: number;
  out: number;
  cup: number;
}

export const readGameConfig = recordOf<PetGameConfig>({
  pull_cup: listOf(recordOf<PriceRange>(numbers('int', 'out', 'cup'))),
  gem_gold_ratio: 'text',
});

/** The pet that a pupil talks to. */
export interface PetChatCard {
  name: string;
  /** The picture's name. */
  image: string;
  /** The first words of the text. */
  info: string;
  /** What the AI service is told of it. */
  prompt: string;
}

/** Where the game's files lie on the file storage. */
const CARD_FOLDER = 'assets/gameCard/';
export const cardPath = (name: string) => `${CARD_FOLDER}${name}`;

/** The film of a card's picture. */
export const thumbToMp4 = (name: string): string => name.replace('.webp', '.mp4');

/** The pet as a partner to talk to, at one of its levels. */
export function chatCard(pet: PetCardDefinition, lv: number): PetChatCard {
  const level = lv >= 3 ? 3 : lv === 2 ? 2 : 1;
  return {
    name: pet.card_name,
    image: pet.images[level - 1] ?? '',
    info: pet[`card_info_${level}`],
    prompt: pet[`card_prompt_${level}`],
  };
}

/** The phone remembers a draw by it until the card is in the list. */
export const drawKey = (usId: number | null) => `qz-paid-card:${usId}`;

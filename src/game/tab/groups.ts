import { BREEDING_CARDS, isFree } from '../cardChanges';
import { chatCard, type PetCard, type PetCardDefinition, type PetChatCard, type PetKind } from '../records';

/** All equal cards of a pupil. */
export interface PetCardGroup extends PetKind {
  count: number;
  /** How many of them are offered to friends. */
  give: number;
  level: LevelWord;
  /** Absent for a pet that the catalogue doesn't know. */
  pet?: PetCardDefinition;
  /** The pet to talk to. */
  partner?: PetChatCard;
}

const LEVELS = ['幼儿', '成长', '成熟'] as const;
type LevelWord = (typeof LEVELS)[number];

const levelWord = (lv: number): LevelWord => (lv >= 3 ? '成熟' : lv === 2 ? '成长' : '幼儿');

const TABS = ['我的', ...LEVELS] as const;

/** Tab 0 holds all cards, each other one those of its level. */
const inTab = (cards: readonly PetCard[], tab: number) =>
  tab ? cards.filter(({ lv }) => lv === tab) : cards;

/** "我的(4)", or the name alone when there are none. */
export const tabLabels = (cards: readonly PetCard[]): string[] =>
  TABS.map((name, tab) => {
    const { length } = inTab(cards, tab);
    return length ? `${name}(${length})` : name;
  });

/** The groups of a tab, in the order of their first cards. */
export function filterList(
  cards: readonly PetCard[],
  catalogue: readonly PetCardDefinition[],
  tab: number,
): PetCardGroup[] {
  const groups = new Map<string, PetCardGroup>();
  for (const card of inTab(cards, tab)) {
    const { id, lv } = card;
    const key = `${id}_${lv}`;
    const group = groups.get(key) ?? {
      id,
      lv,
      count: 0,
      give: 0,
      level: levelWord(lv),
      ...petOf(catalogue, card),
    };
    group.count++;
    if (!isFree(card)) group.give++;
    groups.set(key, group);
  }
  return [...groups.values()];
}

function petOf(catalogue: readonly PetCardDefinition[], { id, lv }: PetCard) {
  const pet = catalogue.find(({ card_id }) => card_id === id);
  return pet && { pet, partner: chatCard(pet, lv) };
}

export const canBreed = ({ count, give, pet }: PetCardGroup) => !!pet && count - give >= BREEDING_CARDS;

/** How the pet gets to its next stage. */
export const stageLine = ({ lv, level }: PetCardGroup): string =>
  lv >= 3 ? `已是${level}期，去和ta对话吧` : `集齐三张${level}卡，激活培育，开启宝贝成长故事`;

export const giftLine = ({ give }: PetCardGroup): string =>
  `已送出${give > 1 ? `${give}只` : ''}，待朋友领取`;

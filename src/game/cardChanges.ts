import type { PetCard, PetKind } from './records';

/** One change of a pupil's card list, and the note with which the back end keeps it. */
export interface CardChange {
  remark: string;
  /** The new list; undefined when the list holds no card for it. */
  apply(cards: readonly PetCard[]): PetCard[] | undefined;
}

const isSame = (one: PetKind, other: PetKind) => one.id === other.id && one.lv === other.lv;
export const countOf = (cards: readonly PetCard[], kind: PetKind) =>
  cards.filter((card) => isSame(card, kind)).length;
export const isFree = (card: PetCard) => !card.give;

export const drawCard = (id: number): CardChange => ({
  remark: '抽取卡片',
  apply: (cards) => [{ id, lv: 1 }, ...cards],
});

/** Offers one card of this kind to a friend. */
export const giveCard = (kind: PetKind): CardChange => ({
  remark: '送出宠物',
  apply: (cards) =>
    changeFirst(
      cards,
      (card) => isSame(card, kind) && isFree(card),
      (card) => [{ ...card, give: 1 }],
    ),
});

export const cancelGift = (kind: PetKind): CardChange => ({
  remark: '取消赠送',
  apply: (cards) => changeFirst(cards, isOffered(kind), ({ give: _, ...card }) => [card]),
});

export const receiveCard = ({ id, lv }: PetKind): CardChange => ({
  remark: '领取宠物',
  apply: (cards) => [{ id, lv }, ...cards],
});

/** Takes the card that a friend has received out of the giver's list. */
export const handOverCard = (kind: PetKind): CardChange => ({
  remark: '宠物被领取',
  apply: (cards) => changeFirst(cards, isOffered(kind), () => []),
});

/** How many equal cards become one of a higher level. */
export const BREEDING_CARDS = 3;

/**
 * Makes one card of three. What is left of their group follows right behind the new card. The list has to hold as many
 * free ones as the pupil was shown: fewer of them were bred or given away already.
 */
export const breedCards = (kind: PetKind, lv: number, shown = BREEDING_CARDS): CardChange => ({
  remark: '合成卡片',
  apply(cards) {
    const isBred = (card: PetCard) => isSame(card, kind) && isFree(card);
    const group = cards.filter(isBred);
    if (group.length < Math.max(shown, BREEDING_CARDS)) return undefined;
    return [{ id: kind.id, lv }, ...group.slice(BREEDING_CARDS), ...cards.filter((card) => !isBred(card))];
  },
});

export const isOffered = (kind: PetKind) => (card: PetCard) => isSame(card, kind) && !isFree(card);

function changeFirst(
  cards: readonly PetCard[],
  isWanted: (card: PetCard) => boolean,
  change: (card: PetCard) => PetCard[],
): PetCard[] | undefined {
  const at = cards.findIndex(isWanted);
  const card = cards[at];
  return card && [...cards.slice(0, at), ...change(card), ...cards.slice(at + 1)];
}

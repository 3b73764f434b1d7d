import { getJson } from '@/base/files';
import { apiClient } from '@/net/apiClient';
import { studentId } from '@/net/models';
import { keyValueStore } from '@/platform/keyValueStore';
import { CardLists } from './CardLists';
import { cupRecords, giveBack } from './cups';
import { HandOvers } from './HandOvers';
import { OwnCards } from './OwnCards';
import { drawable } from './odds';
import { cardPath, type PetCardDefinition, type PetGameConfig, readGameConfig, readPets } from './records';

export const cardLists = new CardLists(apiClient);
export const ownCards = new OwnCards(cardLists, cupRecords, keyValueStore, studentId, giveBack);
export const handOvers = new HandOvers(cardLists, ownCards, keyValueStore, studentId);

/** Every pet. Null when the back end doesn't answer with a catalogue; an empty list when its answer is no JSON. */
export async function getCardData(): Promise<PetCardDefinition[] | null> {
  const text = await apiClient.get('/game/config/GAME_CARD').catch(() => null);
  if (typeof text !== 'string') return null;
  try {
    return readPets(JSON.parse(text)) ?? null;
  } catch (error) {
    console.warn(`输入的JSON无效或格式不正确: ${(error as Error).message}`);
    return [];
  }
}

/** Prices and odds, asked for anew each time; null when they can't be read. */
export const getGameConfig = (): Promise<PetGameConfig | null> =>
  getJson(cardPath('conf.json')).then(
    (config) => readGameConfig(config) ?? null,
    (error) => {
      console.warn('The prices of the pet cards could not be read', error);
      return null;
    },
  );

let known: PetCardDefinition[] = [];

/** The pets that can be drawn, asked for until there are some; they last while the app runs. */
export async function getDrawable(): Promise<PetCardDefinition[]> {
  if (!known.length) known = drawable((await getCardData()) ?? []);
  return known;
}

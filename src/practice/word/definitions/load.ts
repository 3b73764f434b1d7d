import { elementText } from '@/base/english/texts';
import type { TextbookElement } from '@/base/records';
import type { ApiClient, ApiEnvelope } from '@/net/http/ApiClient';
import type { VisitedAction } from '@/practice/activity/ActivityVisit';
import type { WordDefinition } from './types';

const PATH = '/api/book/getWordsDefinition';

interface DefinitionsRequest {
  tbuId?: number;
  words: string[];
  isAppendRandomWords: boolean;
  /** Only for a batch of favourite words. */
  tbcId?: number | string;
}

/**
 * One definition for each word, in their order; nothing when the back end has none to give. It takes a word with a
 * comma for several and may answer with more records, or fewer: then only their words tell whose they are.
 */
function complete(words: string[], reply: ApiEnvelope | null): WordDefinition[] | null {
  if (reply?.code !== 200 || !Array.isArray(reply.data)) return null;
  const found: (WordDefinition | null)[] = reply.data;
  return words.map((word, i) => {
    // A word may stand twice, with two meanings.
    const own = found[i]?.word === word ? found[i] : found.find((one) => one?.word === word);
    return { ...(own ?? (found.length === words.length ? found[i] : null)), word };
  });
}

export async function getWordsDefinition(client: Pick<ApiClient, 'postRaw'>, request: DefinitionsRequest) {
  return complete(request.words, await client.postRaw(PATH, request));
}

/** The definitions that the background player reads. */
export async function getWordsDefinitionv2(
  client: Pick<ApiClient, 'getRaw'>,
  { elements, ...content }: { elements: TextbookElement[]; tbuId: number; tbcId: number },
) {
  const words = elements.map(wordOf);
  const query = { words: words.join(','), ...content, isAppendRandomWords: false };
  return complete(words, await client.getRaw(`${PATH}v2`, query));
}

/** The word of an element, without the marks around the part that it is about. */
const wordOf = ({ content }: TextbookElement) => elementText(content).replaceAll('^', '');

/**
 * For the `definitions` of a visit that can also be a batch of favourite words. `isAppendRandomWords` asks for wrong
 * answers to choose from.
 */
export const loadDefinitions =
  (isAppendRandomWords = false) =>
  (elements: TextbookElement[], { services, params, coordinates }: VisitedAction) => {
    const { tbuId, tbcId } = coordinates;
    const isFavorites = params.favoriteSnapshotId === tbuId;
    return getWordsDefinition(services.client, {
      tbuId,
      words: elements.map(wordOf),
      isAppendRandomWords,
      ...(isFavorites && { tbcId }),
    });
  };

/**
 * For the `definitions` of every other visit. The words go out joined by commas, so one that has a comma itself is asked
 * for once more by itself.
 */
export const lookUpDefinitions =
  (isAppendRandomWords = false) =>
  async (elements: TextbookElement[], { services: { client }, coordinates: { tbuId } }: VisitedAction) => {
    const words = elements.map(wordOf);
    const torn = words.filter((word) => word.includes(','));
    const [reply, whole] = await Promise.all([
      client.getRaw(PATH, { words: words.join(','), tbuId, isAppendRandomWords }),
      torn.length > 0 ? getWordsDefinition(client, { tbuId, words: torn, isAppendRandomWords }) : null,
    ]);
    return complete(words, reply)?.map((one) => whole?.[torn.indexOf(one.word)] ?? one) ?? null;
  };

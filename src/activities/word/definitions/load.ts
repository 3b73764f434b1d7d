import type { TextbookElement } from '@/base/records';
import type { ApiClient, ApiEnvelope } from '@/net/http/ApiClient';
import type { Practice } from '@/practice/Practice';
import type { WordDefinition } from './types';

const PATH = '/api/book/getWordsDefinition';

interface DefinitionsRequest {
  tbuId?: number;
  words: string[];
  isAppendRandomWords: boolean;
  /** Only for a batch of favourite words. */
  tbcId?: number | string;
}

/** One definition for each word, in their order; nothing when the back end has none to give. */
function complete(words: string[], reply: ApiEnvelope | null): WordDefinition[] | null {
  if (reply?.code !== 200 || !Array.isArray(reply.data)) return null;
  const found: (WordDefinition | null)[] = reply.data;
  return words.map((word, i) => found[i] ?? { word });
}

export async function getWordsDefinition(client: Pick<ApiClient, 'postRaw'>, request: DefinitionsRequest) {
  return complete(request.words, await client.postRaw(PATH, request));
}

const textsOf = (elements: TextbookElement[]) => elements.map(({ content }) => String(content));

/**
 * For the `definitions` of a visit that can also be a batch of favourite words. `isAppendRandomWords` asks for wrong
 * answers to choose from.
 */
export const loadDefinitions =
  (isAppendRandomWords = false) =>
  (elements: TextbookElement[], { services, curPractice, tbcId }: Practice) => {
    const tbuId = curPractice?.tbuId;
    const isFavorites = tbuId !== undefined && curPractice?.favoriteSnapshotId === tbuId;
    return getWordsDefinition(services.client, {
      tbuId,
      words: textsOf(elements),
      isAppendRandomWords,
      ...(isFavorites && { tbcId }),
    });
  };

/** For the `definitions` of every other visit. */
export const lookUpDefinitions =
  (isAppendRandomWords = false) =>
  async (elements: TextbookElement[], { services, curPractice }: Practice) => {
    const words = textsOf(elements);
    const query = { words: words.join(','), tbuId: curPractice?.tbuId, isAppendRandomWords };
    return complete(words, await services.client.getRaw(PATH, query));
  };

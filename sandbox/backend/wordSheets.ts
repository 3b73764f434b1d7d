import { actionsOf } from '../catalogue.ts';
import type { TextbookContent } from '../content/types.ts';
import { filled, integer, listOf, Refusal, record } from '../http/shape.ts';
import { wordSheet } from '../pages/wordSheet.ts';
import { isWordAction } from '../rules/kinds.ts';
import type { World } from '../world.ts';
import { meaningIn } from './favourites.ts';
import { type Routes, route } from './routes.ts';

/** Words to write down on paper, each sheet as a page to print. */
export function wordSheetRoutes(world: World): Routes {
  const { catalogue } = world;
  return {
    'GET /api/book/wordSheetHtml': route(record({ usId: integer, tbuId: integer }), ({ tbuId }) => {
      const unit = catalogue.unit(tbuId);
      // A lesson of a word book begins with the unit's own words, and goes over earlier ones after them.
      const action = unit?.lessons
        .flatMap((lesson) => actionsOf(lesson))
        .find(({ action }) => isWordAction(action));
      if (!unit || !action) throw new Refusal(`tbuId: no words in unit ${tbuId}`, 404);
      const title = catalogue.book(Math.floor(tbuId / 100))?.title;
      return wordSheet(
        wordsIn(catalogue.textbookContent(action.contentid)).map((word) => meaningIn(world, word)),
        [title, unit.title].filter(Boolean).join(' · '),
      );
    }),
    'POST /api/book/wordSheetByWords': route(
      record({ usId: integer, words: listOf(filled) }),
      ({ usId, words }) => {
        const own = catalogue.ownUnits.ofStudent(usId).flatMap(({ contents }) => contents.flatMap(wordsIn));
        const written = new Map(own.flatMap(({ content, zh }) => (zh ? [[content, zh]] : [])));
        return wordSheet(words.map((content) => meaningIn(world, { content, zh: written.get(content) })));
      },
    ),
  };
}

const wordsIn = (content?: TextbookContent) =>
  JSON.parse(content?.content || '[]') as { content: string; zh?: string }[];

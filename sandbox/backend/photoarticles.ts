import { teachText } from '../ai/textTeacher.ts';
import { filled, integer, jsonText, listOf, looseId, optional, Refusal, record } from '../http/shape.ts';
import { Articles } from '../photos/articles.ts';
import { lessonElements, lessonTitle, practiceOf } from '../photos/lessons.ts';
import { readPhoto } from '../photos/read.ts';
import { sentencesOf } from '../photos/sentences.ts';
import { summaryOf } from '../photos/summary.ts';
import type { World } from '../world.ts';
import { type Routes, route } from './routes.ts';

const content = {
  title: lessonTitle,
  sentences: listOf(record({ uuid: optional(looseId), content: filled })),
};
const ofArticle = { id: integer, usId: looseId };

/** Texts that pupils make from photographs. */
export function photoarticleRoutes(world: World): Routes {
  const articles = new Articles(world);
  return {
    'GET /api/photoarticle/articles': route(record({ usId: integer }), ({ usId }) =>
      articles.list(usId).map((article) => ({ ...summaryOf(article), status: article.status })),
    ),
    'GET /api/photoarticle/articles/{id}': route(record(ofArticle), ({ id, usId }) => {
      const article = articles.find(usId, id);
      const [made] = world.catalogue.ownUnits.find(article.tbuId)?.contents ?? [];
      return {
        ...summaryOf(article),
        status: article.status,
        sentences: lessonElements(world, article.tbuId),
        passageMap: made?.passageMap ?? '',
        practice: practiceOf(world, article.tbuId),
      };
    }),
    'POST /api/photoarticle/articles': route(
      record({ ...content, usId: looseId }),
      ({ usId, title, sentences }) => ({ id: articles.add(usId, title, sentences) }),
    ),
    'PUT /api/photoarticle/articles/{id}': route(
      record({ ...content, ...ofArticle }),
      ({ id, usId, title, sentences }) => {
        articles.change(articles.find(usId, id), title, sentences);
        return { id };
      },
    ),
    // The lesson stays: reports and favourites still name its sentences.
    'DELETE /api/photoarticle/articles/{id}': route(record(ofArticle), ({ id, usId }) => {
      articles.find(usId, id);
      return Number(world.store.sql.run`delete from photoarticle where id = ${id}`.changes);
    }),
    'POST /api/photoarticle/articles/{id}/retry': route(record(ofArticle), ({ id, usId }) => {
      articles.retry(articles.find(usId, id));
      return 1;
    }),
    'POST /api/photoarticle/articles/{id}/teacher': route(
      record({ ...ofArticle, question: filled, dialog: jsonText }),
      ({ id, usId, question }) => {
        const { title, tbuId } = articles.find(usId, id);
        return teachText(world.catalogue, { title, elements: lessonElements(world, tbuId) }, question);
      },
    ),
    'POST /api/photoarticle/recognize': route(
      record({ usId: looseId, picPath: filled }),
      async ({ picPath }, { students }) => {
        const lines = await readPhoto(world, students, picPath);
        const { title, sentences } = sentencesOf(lines.map(({ text }) => text));
        if (!sentences.length) throw new Refusal('没有识别到英文课文，请正对页面重新拍摄', 422);
        return { title, sentences: sentences.map((sentence) => ({ content: sentence })) };
      },
    ),
  };
}

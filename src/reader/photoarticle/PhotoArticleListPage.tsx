import { PhotoListPage } from '../photo/PhotoListPage';
import { type ArticleSummary, getArticles, LOOK_EVERY } from './articles';

const STATUS: Record<ArticleSummary['status'], string> = {
  making: '正在生成',
  ready: '',
  failed: '没有生成成功',
};

/** The texts that the pupil has photographed. */
export const PhotoArticleListPage = () => (
  <PhotoListPage
    use="photoarticle"
    title="我的课文"
    empty="拍下课文，就能听、读和问老师"
    icon="shuji"
    load={getArticles}
    factOf={({ status }) => STATUS[status]}
    pauseAfter={(texts) => (texts.some(({ status }) => status === 'making') ? LOOK_EVERY : 0)}
  />
);

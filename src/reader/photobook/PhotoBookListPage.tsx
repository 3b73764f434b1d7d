import { PhotoListPage } from '../photo/PhotoListPage';
import { getBooks } from './photobooks';

/** The word books that the pupil has photographed. */
export const PhotoBookListPage = () => (
  <PhotoListPage
    use="photobook"
    title="我的单词"
    empty="拍下课本的单词表，就能听、认和拼写"
    icon="shuji"
    load={getBooks}
    factOf={({ wordCount = 0 }) => `${wordCount} 个单词`}
  />
);

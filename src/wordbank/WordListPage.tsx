import { type PageProps, readParams } from '@/base/routeParams';
import { router } from '@/base/router';
import { useLoaded } from '@/base/useLoaded';
import { Footer, FooterButton } from '@/ui/page';
import { categoryOf } from './categories';
import { EntryRow, openWord } from './EntryRow';
import { NotebookPage } from './NotebookPage';
import { getLedgerWords } from './wordLists';

/** The words behind one count of the word bank. */
export function WordListPage({ route }: PageProps) {
  const { type, goal } = readParams(route.params, { type: 'text', goal: 'text' });
  const { category, title } = categoryOf(type);
  const list = useLoaded(() => getLedgerWords(category, goal), category);
  const openSheet = () =>
    router.navigate('/wordbank/sheet', { type: category, goal, total: list.answer?.length });
  return (
    <NotebookPage
      title={title}
      list={list}
      empty="现在没有这样的单词"
      keyOf={({ word }) => word}
      row={(entry) => (
        <EntryRow text={entry.word} meaning={entry.unitMeaning} onPress={() => openWord(entry)} />
      )}
      footer={
        <Footer hairline>
          <FooterButton icon="printer" onPress={openSheet}>
            下载默写本
          </FooterButton>
        </Footer>
      }
    />
  );
}

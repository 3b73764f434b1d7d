import { View } from 'react-native';
import { useStore } from '@/base/Store';
import { OptionGroup } from '@/ui/OptionGroup';
import { Pending } from '@/ui/Pending';
import { StyleSheet } from '@/ui/theme';
import { type BookChoice, bookOf, categoriesOf, seriesOf } from './BookChoice';

/** The three steps to a book, each shown once it has something to offer. */
export function BookGroups({ choice }: { choice: BookChoice }) {
  const state = useStore(choice);
  const { phrase, tmId, books, loading, failed } = state;
  const isDict = choice.kind === '词典';
  return (
    <View aria-busy={loading}>
      <OptionGroup
        title="分类"
        rowNum={3}
        data={categoriesOf(state).map((value) => ({
          value,
          label: isDict ? value.replace('推荐', '剑桥') : value,
        }))}
        value={phrase}
        onChange={choice.chooseCategory}
      />
      <OptionGroup
        title="系列"
        data={seriesOf(state).map(({ tmId: value, title: label }) => ({ value, label }))}
        value={tmId}
        onChange={choice.chooseSeries}
      />
      <OptionGroup
        title="内容"
        rowNum={2}
        data={books.map(({ tbId: value, title: label, wordCount }) => ({
          value,
          label,
          suffix: isDict ? `${wordCount ?? 0}词` : undefined,
        }))}
        value={bookOf(state)?.tbId}
        onChange={choice.chooseBook}
        style={loading && styles.waiting}
      />
      {(failed || (loading && !books.length)) && <Pending failed={failed} onRetry={choice.retry} />}
    </View>
  );
}

const styles = StyleSheet.create({
  waiting: { opacity: 0.4 },
});

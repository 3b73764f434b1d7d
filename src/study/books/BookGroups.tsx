import { ActivityIndicator, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { useStore } from '@/base/Store';
import { RadioButton, type RadioButtonProps } from '@/ui/RadioButton';
import { setingStyles } from '@/ui/setingStyles';
import { ThemedButton } from '@/ui/ThemedButton';
import { Colors, StyleSheet, s } from '@/ui/theme';
import { type BookChoice, bookOf, categoriesOf, seriesOf } from './BookChoice';

/** The three steps to a book, each shown once it has something to offer. */
export function BookGroups({ choice }: { choice: BookChoice }) {
  const state = useStore(choice);
  const { phrase, tmId, books, loading, failed } = state;
  const isDict = choice.kind === '词典';
  return (
    <View aria-busy={loading}>
      <Group
        title="分类"
        rowNum={3}
        data={categoriesOf(state).map((value) => ({
          value,
          label: isDict ? value.replace('推荐', '剑桥') : value,
        }))}
        value={phrase}
        onChange={choice.chooseCategory}
      />
      <Group
        title="系列"
        data={seriesOf(state).map(({ tmId: value, title: label }) => ({ value, label }))}
        value={tmId}
        onChange={choice.chooseSeries}
      />
      <Group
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
      {loading && !books.length && <ActivityIndicator color={Colors.light.tint} style={styles.notice} />}
      {failed && (
        <View style={styles.notice}>
          <Text style={setingStyles.groupTitleAfter}>网络异常，没有加载出来</Text>
          <ThemedButton type="secondary" size="small" onPress={choice.retry}>
            重试
          </ThemedButton>
        </View>
      )}
    </View>
  );
}

interface GroupProps<Value> extends Pick<RadioButtonProps<Value>, 'data' | 'value'> {
  title: string;
  rowNum?: number;
  onChange(value: Value): unknown;
  style?: StyleProp<ViewStyle>;
}

function Group<Value>({ title, rowNum = 1, data, style, onChange, ...rest }: GroupProps<Value>) {
  if (!data.length) return null;
  return (
    <View style={[setingStyles.groupWrap, style]}>
      <Text role="heading" style={setingStyles.groupTitle}>
        {title}
      </Text>
      <RadioButton
        {...rest}
        data={data}
        onChange={(value) => void onChange(value)}
        style={setingStyles.groupList}
        columnStyle={{ rowNum, rowGap: s(12), columnGap: s(12) }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  waiting: { opacity: 0.4 },
  notice: { alignItems: 'center', gap: s(12), paddingVertical: s(24) },
});

import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { Collapse } from '@/practice/frame/Collapse';
import { MarkedText } from '@/practice/word/MarkedText';
import { NoPicCard } from '@/practice/word/NoPicCard';
import { Text } from '@/ui/Text';

it('is as high as a short text, and scrolls a long one', async () => {
  const card = (width: number, word?: string) => (
    <NoPicCard adaptive word={word} meaning="苹果" width={width} height={200} />
  );
  const { rerender } = await render(card(300));
  const measure = (value: number) =>
    fireEvent(screen.getByText('苹果').parent!, 'layout', { nativeEvent: { layout: { height: value } } });
  expect(screen.root).toHaveStyle({ height: 200 });
  await measure(80);
  expect(screen.root).toHaveStyle({ width: 300, height: 80 });
  await rerender(card(300, 'apple'));
  expect(screen.root).toHaveStyle({ height: 80 });
  await measure(900);
  expect(screen.root).toHaveStyle({ height: 200 });
  await measure(80);
  await rerender(card(500));
  expect(screen.root).toHaveStyle({ width: 500, height: 200 });
});

it.each([
  { name: 'cuts a long sentence', props: {}, lines: 4 },
  { name: 'lets it scroll', props: { scrollable: true }, lines: undefined },
])('$name in a card of fixed size', async ({ props, lines }) => {
  await render(<NoPicCard sentence="A long story." {...props} />);
  expect(screen.getByText('A long story.').props.numberOfLines).toBe(lines);
  expect(screen.queryByText('例句')).toBeNull();
  expect(screen.root).toHaveStyle({ width: 0.9 * Dimensions.get('window').width });
});

it('folds away what it holds', async () => {
  await render(<Collapse title="同源" content={<Text>apples</Text>} />);
  const title = screen.getByRole('button', { name: '同源' });
  await userEvent.press(title);
  expect(screen.queryByText('apples')).toBeNull();
  await userEvent.press(title);
  expect(screen.getByText('apples')).toBeOnTheScreen();
});

it('marks the words of an example, and leaves a lone mark alone', async () => {
  const mark = { color: '#3BC97C' };
  await render(<MarkedText text="I **like** the **red one" markStyle={mark} />);
  expect(screen.getByText('like')).toHaveStyle(mark);
  expect(screen.getByText('red one')).not.toHaveStyle(mark);
});

import { Text, View } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { Tap } from '@/ui/Tap';
import { Ground, Ink, ms, Radius, StyleSheet, s, Type } from '@/ui/theme';
import { markOf, type RightOptions } from './choice';

export interface ChoicesProps {
  options: readonly string[];
  /** The place of the chosen one, counted from 0. */
  chosen?: number;
  /** Given once the answer is known: the options then show their marks and take no more taps. */
  right?: RightOptions;
  onChoose?(place: number): void;
}

const marks = {
  right: { icon: 'duihao', color: Ink.tint, says: '，正确' },
  wrong: { icon: 'close', color: Ink.wrong, says: '，错误' },
} as const;

/** The options of a question, of which one is chosen. The caller keeps the choice. */
export function Choices({ options, chosen, right, onChoose }: ChoicesProps) {
  return (
    <View role="radiogroup" style={styles.list}>
      {options.map((text, place) => {
        const isChosen = place === chosen;
        const name = markOf(place, chosen, right);
        const mark = name && marks[name];
        const look = isChosen && (name === 'wrong' ? styles.wrong : styles.chosen);
        return (
          <Tap
            key={place}
            role="radio"
            label={text + (mark?.says ?? '')}
            aria-checked={isChosen}
            disabled={!!right}
            onPress={() => onChoose?.(place)}
            style={[styles.option, look]}
          >
            <Text
              style={[styles.text, isChosen && (name === 'wrong' ? styles.wrongText : styles.chosenText)]}
            >
              {text}
            </Text>
            {mark && <IconFont name={mark.icon} size={ms(18)} color={mark.color} />}
          </Tap>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: s(10) },
  option: {
    minHeight: s(48),
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(10),
    paddingVertical: s(10),
    paddingHorizontal: s(16),
    borderRadius: s(Radius.default),
    backgroundColor: Ground.quiet,
  },
  chosen: { backgroundColor: Ground.tint },
  wrong: { backgroundColor: Ground.wrong },
  text: { flex: 1, ...Type.lead, color: Ink.strong },
  chosenText: { color: Ink.tint, fontWeight: '600' },
  wrongText: { color: Ink.wrong, fontWeight: '600' },
});

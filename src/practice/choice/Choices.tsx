import type { ComponentRef, Ref } from 'react';
import { View } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { useDuoOuterScreen } from '@/ui/page';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Ground, Ink, ms, Radius, StyleSheet, s, Type } from '@/ui/theme';
import { markOf, type RightOptions } from './choice';

/** An option with a smaller line above or below its text, or beside it on a low screen. */
interface OptionLines {
  text: string;
  above?: string;
  below?: string;
}

export interface ChoicesProps {
  options: readonly (string | OptionLines)[];
  /** The place of the chosen one, counted from 0. */
  chosen?: number;
  /** Given once the answer is known: the options then show their marks and take no more taps. */
  right?: RightOptions;
  /** Side by side, two in a row. */
  inPairs?: boolean;
  /** The options are single signs: larger, and the right one is filled also when another was chosen. */
  areSigns?: boolean;
  onChoose?(place: number): void;
  chosenRef?: Ref<ComponentRef<typeof View>>;
}

const marks = {
  right: { icon: 'duihao', color: Ink.tint, says: '，正确' },
  wrong: { icon: 'close', color: Ink.wrong, says: '，错误' },
} as const;

/** The options of a question, of which one is chosen. The caller keeps the choice. */
export function Choices({ options, chosen, right, inPairs, areSigns, ...props }: ChoicesProps) {
  const isLow = useDuoOuterScreen();
  return (
    <View role="radiogroup" aria-label="选项" style={[styles.list, inPairs && styles.pairs]}>
      {options.map((option, place) => {
        const { text, above, below } = typeof option === 'string' ? { text: option } : option;
        const isChosen = place === chosen;
        const name = markOf(place, chosen, right);
        const mark = name && marks[name];
        const isFilled = isChosen || (areSigns && name === 'right');
        const look = isFilled && (name === 'wrong' ? styles.wrong : styles.chosen);
        return (
          <Tap
            key={place}
            role="radio"
            label={text + (mark?.says ?? '')}
            details={[above, below]}
            aria-checked={isChosen}
            disabled={!!right}
            onPress={() => props.onChoose?.(place)}
            style={[styles.option, inPairs && styles.half, look]}
          >
            <View ref={isChosen ? props.chosenRef : undefined} style={[styles.texts, isLow && styles.beside]}>
              {!!above && <Text style={styles.line}>{above}</Text>}
              <Text
                style={[
                  styles.text,
                  areSigns && styles.sign,
                  isFilled && (name === 'wrong' ? styles.wrongText : styles.chosenText),
                ]}
              >
                {text}
              </Text>
              {!!below && <Text style={styles.line}>{below}</Text>}
            </View>
            {mark && <IconFont name={mark.icon} size={ms(18)} color={mark.color} />}
          </Tap>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: s(10) },
  pairs: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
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
  half: { width: '48%' },
  chosen: { backgroundColor: Ground.tint },
  wrong: { backgroundColor: Ground.wrong },
  texts: { flex: 1 },
  beside: { flexDirection: 'row', alignItems: 'baseline', gap: s(10) },
  text: { ...Type.lead, color: Ink.strong },
  sign: Type.heading,
  chosenText: { color: Ink.tint, fontWeight: '600' },
  wrongText: { color: Ink.wrong, fontWeight: '600' },
  line: { ...Type.note, color: Ink.muted },
});

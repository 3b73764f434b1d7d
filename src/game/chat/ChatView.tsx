import { ScrollView, View } from 'react-native';
import { TurningRing } from '@/practice/frame/TurningRing';
import { GradientText } from '@/ui/GradientText';
import { useEndInSight } from '@/ui/inSight';
import { Text } from '@/ui/Text';
import { Colors, column, StyleSheet, s, Type } from '@/ui/theme';
import { useAnnounce } from '@/ui/useAnnounce';
import { Card } from '../frame/Card';
import type { PetChatState } from './PetChat';

interface ChatViewProps extends Pick<PetChatState, 'persona' | 'history' | 'pending' | 'price'> {}

const { gold, goldGrad, purpleGrad } = Colors.dark;

/** The pet, and what it and the pupil have said. */
export function ChatView({ persona, history, pending, price }: ChatViewProps) {
  const end = useEndInSight(true);
  useAnnounce(history.length > 1 && history.at(-1));
  const messages = pending ? [...history, pending] : history;
  return (
    <ScrollView
      {...end}
      role="log"
      style={styles.view}
      contentContainerStyle={styles.talk}
      keyboardShouldPersistTaps="handled"
    >
      <View style={styles.pet}>
        <Card image={persona.image} width={s(100)} label={persona.name} />
        <Text role="heading" style={styles.name}>
          {persona.name}
        </Text>
      </View>
      {messages.map((text, at) => (
        <View
          key={at}
          role="group"
          aria-label={at % 2 ? '我' : persona.name}
          style={[styles.bubble, at % 2 ? styles.pupils : styles.pets]}
        >
          <Text style={[styles.text, at % 2 ? styles.pupilsText : styles.petsText]}>{text}</Text>
        </View>
      ))}
      {!!pending && (
        <View role="status" aria-live="polite" style={styles.waiting}>
          <TurningRing size={16} time={500} colors={['rgba(255, 206, 122, 0.3)', gold]} />
          <Text style={styles.waitingText}>{`${persona.name}正在回复…`}</Text>
          <GradientText text={`${price}奖杯`} colors={[goldGrad, gold]} style={styles.waitingText} />
        </View>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1 },
  talk: { ...column, gap: s(20), padding: s(16) },
  pet: { alignItems: 'center', gap: s(8) },
  name: { ...Type.lead, fontWeight: '600', color: gold },
  bubble: { maxWidth: '82%', paddingHorizontal: s(14), paddingVertical: s(10), borderRadius: s(16) },
  pets: {
    alignSelf: 'flex-start',
    borderTopLeftRadius: s(4),
    backgroundColor: 'rgba(255, 206, 122, 0.2)',
  },
  pupils: {
    alignSelf: 'flex-end',
    borderTopRightRadius: s(4),
    backgroundColor: 'rgba(165, 115, 255, 0.35)',
  },
  text: Type.body,
  petsText: { color: goldGrad },
  pupilsText: { color: '#F3E9FF' },
  waiting: { flexDirection: 'row', alignItems: 'center', gap: s(8) },
  waitingText: { ...Type.note, color: purpleGrad },
});

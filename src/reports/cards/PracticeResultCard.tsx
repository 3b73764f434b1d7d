import type { ReactNode } from 'react';
import { Platform, View } from 'react-native';
import { getFileUrl } from '@/base/files';
import { IconFont } from '@/ui/IconFont';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { TextTap } from '@/ui/TextTap';
import { card, Ground, hexAlpha, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { SheetButton } from './sheets/SheetButton';
import { useCardSound } from './sound';
import type { CardFace, Reference } from './types';
import type { Verdict } from './verdicts';

interface PracticeResultCardProps {
  face: CardFace;
  /** Under everything. */
  footer?: ReactNode;
}

/** One answered question: what was asked, what the pupil answered, and how to do better. */
export function PracticeResultCard({ face, footer }: PracticeResultCardProps) {
  const { title, sheet, hint, verdict, badge, rows = [], body, references = [], remarks = {} } = face;
  const known = references.filter(({ text }) => text);
  const said = Object.entries(remarks).filter(([, text]) => text);
  return (
    <View style={styles.card}>
      {(!!title || sheet) && (
        <View style={styles.head}>
          <Text style={styles.title}>{title}</Text>
          {sheet && <SheetButton sheet={sheet} />}
        </View>
      )}
      {!!hint && <Text style={styles.hint}>{hint}</Text>}
      {(verdict || badge !== undefined) && <VerdictRow {...verdict} badge={badge} />}
      {rows.map(({ sign, text, isOwn }) => (
        <View key={sign} style={styles.row}>
          <Text
            style={[styles.sign, isOwn && verdict && { color: Ink.onColor, backgroundColor: verdict.color }]}
          >
            {sign}
          </Text>
          <Text style={[styles.text, isOwn && [styles.own, verdict && { color: verdict.color }]]}>
            {text}
          </Text>
        </View>
      ))}
      {body}
      {(known.length > 0 || said.length > 0) && <View style={styles.rule} />}
      {known.length > 0 && (
        <Section title="参考答案">
          {known.map((reference, i) => (
            <ReferenceText key={i} {...reference} />
          ))}
        </Section>
      )}
      {said.map(([heading, text]) => (
        <Section key={heading} title={heading}>
          <Text style={styles.remark}>{text}</Text>
        </Section>
      ))}
      {footer}
    </View>
  );
}

const VerdictRow = ({ text, icon, color = Ink.muted, badge }: Partial<Verdict> & { badge?: number }) => (
  <View style={styles.verdict}>
    <IconFont name={icon} size={ms(20)} color={color} />
    <Text style={styles.verdictText}>{text}</Text>
    {badge !== undefined && (
      <Text aria-label={`${Math.round(badge)} 分`} style={[styles.badge, { backgroundColor: color }]}>
        {Math.round(badge)}
      </Text>
    )}
  </View>
);

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text style={styles.heading}>{title}</Text>
    {children}
  </View>
);

const ReferenceText = ({ text, number, explain, audio }: Reference) => (
  <View>
    <View style={styles.reference}>
      {audio && <SoundTap path={audio} label={`播放 ${text}`} />}
      <Text style={styles.own}>
        {number && `${number}. `}
        {text}
      </Text>
    </View>
    {!!explain && <Text style={styles.remark}>{explain}</Text>}
  </View>
);

function SoundTap({ path, label }: { path: string; label: string }) {
  const { isPlaying, toggle } = useCardSound(getFileUrl(path));
  return (
    <Tap label={label} hitSlop={s(10)} onPress={toggle}>
      <IconFont name={isPlaying ? 'zhengzaibofang' : 'sound'} size={ms(18)} color={Ink.tint} />
    </Tap>
  );
}

/** Plays what the pupil has read aloud. */
export function RecordingTap({ path }: { path: string }) {
  const { isPlaying, toggle } = useCardSound(getFileUrl(path));
  return <TextTap label="Play" icon={isPlaying ? 'pause' : 'kaishi1'} onPress={toggle} />;
}

const styles = StyleSheet.create({
  card: {
    ...card,
    gap: s(12),
    padding: s(16),
    // A browser lays out and paints a card of a long report only when it comes near the screen.
    ...Platform.select<object>({
      web: { contentVisibility: 'auto', containIntrinsicSize: `auto ${s(240)}px` },
    }),
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: s(12) },
  title: { ...Type.label, flex: 1, color: Ink.muted },
  hint: { ...Type.label, color: Ink.soft },
  verdict: { flexDirection: 'row', alignItems: 'center', gap: s(6) },
  verdictText: { ...Type.lead, flex: 1, fontWeight: '600', color: Ink.strong },
  badge: {
    ...Type.label,
    minWidth: ms(34),
    paddingHorizontal: s(8),
    paddingVertical: s(4),
    borderRadius: ms(17),
    overflow: 'hidden',
    textAlign: 'center',
    fontWeight: '700',
    color: Ink.onColor,
    fontVariant: ['tabular-nums'],
  },
  row: { flexDirection: 'row', gap: s(10) },
  sign: {
    ...Type.label,
    width: ms(24),
    height: ms(24),
    lineHeight: ms(24),
    borderRadius: ms(12),
    overflow: 'hidden',
    textAlign: 'center',
    fontWeight: '700',
    color: Ink.soft,
    backgroundColor: Ground.quiet,
  },
  text: { ...Type.lead, flex: 1, color: Ink.strong },
  own: { ...Type.lead, flexShrink: 1, fontWeight: '600', color: Ink.strong },
  rule: { height: StyleSheet.hairlineWidth, backgroundColor: hexAlpha(Ink.strong, 0.12) },
  section: { gap: s(4) },
  heading: { ...Type.note, fontWeight: '600', color: Ink.muted },
  reference: { flexDirection: 'row', alignItems: 'center', gap: s(8) },
  remark: { ...Type.body, color: Ink.soft },
});

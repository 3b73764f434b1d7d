import { isTablet } from '@/base/device';
import { linearGradient } from '@/ui/gradient';
import { Colors, column, Ground, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';

/** The texts of the talk, as large as the question above it. */
const text = isTablet ? { ...Type.title, lineHeight: ms(28) } : { ...Type.body };

/** How every sheet of the AI teacher looks. */
export const aiExplainStyles = StyleSheet.create({
  overlay: { backgroundColor: 'rgba(0, 0, 0, 0.2)' },
  aiExplain: { flex: 1 },
  aiExplainTitle: { ...column, flexDirection: 'row', alignItems: 'center', gap: s(10), padding: s(16) },
  profilePicture: { width: s(40), height: s(40), borderRadius: s(20) },
  titleText: { ...Type.title, fontWeight: '600', color: Ink.strong },
  soundBtn: { padding: s(6) },
  closeBtn: {
    width: s(28),
    height: s(28),
    borderRadius: s(14),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Ground.quiet,
  },
  aiExplainContent: { flex: 1 },
  scrollContent: { ...column, gap: s(16), paddingHorizontal: s(16), paddingBottom: s(16) },
  questionCard: { gap: s(8), padding: s(16), borderRadius: s(12), backgroundColor: Ground.pale },
  userContent: { flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'flex-start' },
  userChatText: {
    maxWidth: s(239),
    paddingHorizontal: s(14),
    paddingVertical: s(10),
    borderRadius: s(12),
    overflow: 'hidden',
    backgroundColor: '#F0F1F4',
    ...text,
    color: Ink.strong,
  },
  rightTriangle: {
    width: s(10),
    height: s(10),
    marginTop: s(16),
    marginLeft: s(-6),
    backgroundColor: '#F0F1F4',
    transform: [{ rotate: '45deg' }],
  },
  aiExplainCardExample: {
    gap: s(8),
    padding: s(16),
    borderRadius: s(12),
    borderWidth: 1,
    borderColor: '#E6F4EF',
    backgroundColor: Ground.page,
  },
  cardTitle: { ...text, fontWeight: '600', color: Ink.strong },
  cardText: { ...text, color: Ink.strong },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: Ink.line },
  viewAnswerTouch: { alignSelf: 'center', paddingHorizontal: s(20), paddingVertical: s(6) },
  viewAnswer: { ...Type.body, fontWeight: '500', color: Ink.tint },
  waiting: { flexDirection: 'row', alignItems: 'center', gap: s(8), paddingVertical: s(8) },
  ball: { width: s(8), height: s(8), borderRadius: s(4), backgroundColor: Colors.light.tint },
  requestError: { flexDirection: 'row', alignItems: 'center', gap: s(10) },
  requestErrorLine: { flex: 1, height: 1 },
  requestErrorText: { ...Type.note, color: Ink.muted },
  quickOptions: { ...column, flexDirection: 'row', gap: s(8), paddingHorizontal: s(16), paddingTop: s(8) },
  quickButton: {
    flex: 1,
    height: s(34),
    borderRadius: s(17),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundImage: linearGradient(['#E8FAF6', '#E9F8EF']),
  },
  quickButtonText: { ...Type.note, fontWeight: '500', color: '#1E9E66' },
});

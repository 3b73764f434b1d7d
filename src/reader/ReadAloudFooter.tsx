import { router } from '@/base/router';
import { ensureAiConsent } from '@/ui/aiConsent';
import { Footer, FooterButton } from '@/ui/page';
import { useBusy } from '@/ui/useBusy';
import { practiceOf, type ReadingAloud, type ReadText } from './readAloud';

/** The two ways to read a text aloud, each a practice of its own. */
export function ReadAloudFooter({ text }: { text: ReadText }) {
  const { run } = useBusy();
  const open = (action: ReadingAloud) =>
    void run(async (stillHere) => {
      if ((await ensureAiConsent()) && stillHere())
        router.push('/practice', { params: practiceOf(text, action) });
    });
  return (
    <Footer hairline>
      <FooterButton type="secondary" onPress={() => open('listen')}>
        逐句跟读
      </FooterButton>
      <FooterButton onPress={() => open('aiRead')}>AI 领读</FooterButton>
    </Footer>
  );
}

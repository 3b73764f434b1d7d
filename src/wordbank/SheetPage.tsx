import { useLoaded } from '@/base/useLoaded';
import { printer } from '@/platform/printer';
import { WebView } from '@/platform/WebView';
import { EmptyNotice } from '@/ui/EmptyNotice';
import { Pending } from '@/ui/Pending';
import { Footer, FooterButton, PlainPage } from '@/ui/page';
import { StyleSheet } from '@/ui/theme';
import { toast } from '@/ui/toast';
import { useBusy } from '@/ui/useBusy';

interface SheetPageProps {
  title: string;
  /** A second line under the title. */
  after?: string;
  /** What the PDF is called. */
  name: string;
  /** Gives the sheet as a page of HTML text; an empty one has no words. */
  load(): Promise<string | null>;
}

/** A sheet to write words on from memory, as it will be on paper. */
export function SheetPage({ title, after, name, load }: SheetPageProps) {
  const { answer: sheet, failed, retry } = useLoaded(load, name);
  const { busy, run } = useBusy();
  const print = (html: string) =>
    run(async (stillHere) => {
      try {
        await printer.print(html, name, stillHere);
      } catch (error) {
        console.warn('A sheet was not printed', error);
        if (stillHere()) toast.say('没能生成 PDF，请稍后重试');
      }
    });
  return (
    <PlainPage title={title} after={after}>
      {sheet === undefined && <Pending failed={failed} onRetry={retry} />}
      {sheet === '' && <EmptyNotice text="还没有可以默写的单词" />}
      {!!sheet && (
        <>
          <WebView title={name} source={{ html: sheet }} style={styles.sheet} />
          <Footer hairline>
            <FooterButton icon="printer" loading={busy} onPress={() => void print(sheet)}>
              下载 PDF
            </FooterButton>
          </Footer>
        </>
      )}
    </PlainPage>
  );
}

const styles = StyleSheet.create({ sheet: { flex: 1 } });

import { router } from '@/base/router';
import { useLoaded } from '@/base/useLoaded';
import { studentId } from '@/net/models';
import { shareModal } from '@/net/share';
import { Footer, FooterButton, Header } from '@/ui/page';
import { column, Ground, hexAlpha, Ink, StyleSheet, s } from '@/ui/theme';
import { getHelpMenu, type HelpGuideIndex } from './files';
import { GuidePending } from './GuidePending';
import { HelpMenu } from './HelpMenu';
import { ParallaxScrollView } from './ParallaxScrollView';

/** The study guide: its picture and its articles. */
export function HelpPage() {
  const { answer: menu, failed, retry } = useLoaded(getHelpMenu);
  return menu ? <Guide menu={menu} /> : <GuidePending failed={failed} onRetry={retry} />;
}

function Guide({ menu }: { menu: HelpGuideIndex }) {
  const { list, headImg, shareImg } = menu;
  const title = menu.title || '学习指南';
  function open(order: number) {
    if (list.length) router.navigate('/help/info', { order });
  }
  const share = () =>
    void shareModal.open({
      title,
      path: `/help?shareId=${studentId()}`,
      imageUrl: shareImg || headImg,
    });
  return (
    <ParallaxScrollView
      headerImage={headImg}
      headerImageRatio={0.64}
      headerBackgroundColor={hexAlpha(Ink.strong, 0.1)}
      header={(scrollY) => <Header title={title} transparent showBackSolid scrollY={scrollY} />}
      footer={
        <Footer hairline>
          <FooterButton type="secondary" onPress={share}>
            分享指南
          </FooterButton>
          <FooterButton onPress={() => open(0)}>开始阅读</FooterButton>
        </Footer>
      }
    >
      <HelpMenu list={list} goView={open} style={[column, styles.card]} />
    </ParallaxScrollView>
  );
}

const styles = StyleSheet.create({
  card: {
    marginTop: -s(12),
    paddingHorizontal: s(20),
    paddingVertical: s(8),
    borderTopLeftRadius: s(12),
    borderTopRightRadius: s(12),
    backgroundColor: Ground.page,
  },
});

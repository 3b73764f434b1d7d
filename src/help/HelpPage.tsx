import { View } from 'react-native';
import { router } from '@/base/router';
import { useLoaded } from '@/base/useLoaded';
import { sysStudentModel } from '@/net/models';
import { shareModal } from '@/net/share';
import { Pending } from '@/ui/Pending';
import { Footer, FooterButton, Header } from '@/ui/page';
import { RetryNotice } from '@/ui/RetryNotice';
import { column, Ground, hexAlpha, Ink, StyleSheet, s } from '@/ui/theme';
import { getHelpMenu } from './files';
import { HelpMenu } from './HelpMenu';
import { ParallaxScrollView } from './ParallaxScrollView';

/** The study guide: its picture and its articles. */
export function HelpPage() {
  const { answer: menu, failed, retry } = useLoaded(getHelpMenu);
  const title = menu?.title || '学习指南';
  function open(order: number) {
    if (menu?.list.length) router.navigate('/help/info', { order });
  }
  function share() {
    if (!menu) return;
    const path = `/help?shareId=${sysStudentModel.id.getValue()}`;
    void shareModal.open({ title, path, imageUrl: menu.shareImg || menu.headImg });
  }
  return (
    <ParallaxScrollView
      headerImage={menu?.headImg}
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
      <View style={[column, styles.card]}>
        {menu ? (
          <HelpMenu list={menu.list} goView={open} />
        ) : failed ? (
          <RetryNotice text="加载失败，请稍后重试" onRetry={retry} />
        ) : (
          <Pending onRetry={retry} />
        )}
      </View>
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

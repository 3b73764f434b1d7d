import { Text } from 'react-native';
import { GradientPage, Header } from '@/ui/page';
import { Colors, hexAlpha, ms, StyleSheet } from '@/ui/theme';

const TITLES: Record<string, string> = {
  '/practice': '练习',
  '/course': '课程',
  '/course/ipa': '音标',
  '/course/talk': '口语',
  '/course/ipa-single': '音标',
  '/course/listen': '随身听',
  '/video': '视频',
  '/help': '帮助',
  '/help/info': '帮助',
  '/help/video': '视频',
  '/game/chat': '宠物聊天',
  '/game/group': '组队学习',
  '/game/pull': '抽卡',
  '/game/info': '宠物卡',
  '/studyPlan': '学习计划',
  '/wordPlan/1': '单词计划',
  '/wordPlan/2': '单词计划',
  '/wordPlan/3': '单词计划',
  '/wordPlan/4': '单词计划',
  '/word/worksheet': '单词练习纸',
  '/word/worksheet-download': '单词练习纸',
  '/wordbank': '词库',
  '/wordbank/words': '词库',
  '/wordbank/sheet': '词库',
  '/photobook': '拍照词书',
  '/photobook/edit': '拍照词书',
  '/photobook/detail': '拍照词书',
  '/photoarticle': '拍照文章',
  '/photoarticle/edit': '拍照文章',
  '/photoarticle/detail': '拍照文章',
  '/studyGuide/1': '学习引导',
  '/studyGuide/2': '学习引导',
  '/studyGuide/3': '学习引导',
  '/studyGuide/4': '学习引导',
  '/account': '账号',
  '/account/study': '学习设置',
  '/account/grade': '年级',
  '/account/feedback': '意见反馈',
  '/account/agreement': '用户协议',
  '/account/weixin': '绑定微信',
  '/favorite': '收藏',
  '/dictionary': '词典',
  '/wrongQuestion': '错题本',
  '/videoBook': '视频本',
  '/oralBook': '口语本',
  '/aiEvaluation': '口语测评',
  '/report': '学习报告',
  '/report/info': '学习报告',
  '/study': '学习',
  '/word': '单词',
  '/discover': '发现',
  '/game': '宠物',
  '/mine': '我的',
};

interface ComingSoonPageProps {
  route: { name: string };
  navigation: { getState(): { type: string } };
}

/** Stands in for a page that is still to be built. */
export function ComingSoonPage({ route, navigation }: ComingSoonPageProps) {
  const isTab = navigation.getState().type === 'tab';
  return (
    <GradientPage>
      <Header title={TITLES[route.name]} showBackButton={!isTab} hairline={false} bgTransparent />
      <Text style={styles.text}>暂未开放</Text>
    </GradientPage>
  );
}

const styles = StyleSheet.create({
  text: {
    marginTop: '50%',
    textAlign: 'center',
    fontSize: ms(16),
    lineHeight: ms(24),
    color: hexAlpha(Colors.light.text, 0.5),
  },
});

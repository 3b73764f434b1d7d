import type { Ground } from './ComingSoonPage';
import { type LoadPage, lazyPage } from './lazyPage';

/** In place of a page that is still to be built. */
const soon =
  (title: string, ground: Ground = 'light'): LoadPage =>
  async () =>
    (await import('./ComingSoonPage')).comingSoon(title, ground);

/** The pages by their route path. Each is a download of its own in the browser. */
export const pageImports: Record<string, LoadPage> = {
  '/practice': async () => (await import('./practice/PracticePage')).PracticePage,
  '/course': soon('课程'),
  '/course/ipa': soon('音标'),
  '/course/talk': soon('口语'),
  '/course/ipa-single': soon('音标'),
  '/course/listen': soon('随身听'),
  '/video': soon('视频', 'dark'),
  '/help': soon('帮助'),
  '/help/info': soon('帮助'),
  '/help/video': soon('视频', 'dark'),
  '/game/chat': soon('宠物聊天', 'dark'),
  '/game/group': soon('组队学习', 'dark'),
  '/game/pull': soon('抽卡', 'dark'),
  '/game/info': soon('宠物卡'),
  '/studyPlan': async () => (await import('@/study/editor/StudyPlanPage')).StudyPlanPage,
  '/wordPlan/1': async () => (await import('@/study/wordPlan')).WordPlanStep1,
  '/wordPlan/2': async () => (await import('@/study/wordPlan')).WordPlanStep2,
  '/wordPlan/3': async () => (await import('@/study/wordPlan')).WordPlanStep3,
  '/wordPlan/4': async () => (await import('@/study/wordPlan')).WordPlanStep4,
  '/word/worksheet': soon('单词练习纸'),
  '/word/worksheet-download': soon('单词练习纸'),
  '/wordbank': soon('词库'),
  '/wordbank/words': soon('词库'),
  '/wordbank/sheet': soon('词库'),
  '/photobook': soon('拍照词书'),
  '/photobook/edit': soon('拍照词书'),
  '/photobook/detail': soon('拍照词书'),
  '/photoarticle': soon('拍照文章'),
  '/photoarticle/edit': soon('拍照文章'),
  '/photoarticle/detail': soon('拍照文章'),
  '/studyGuide/1': async () => (await import('@/study/guide/StudyGuideStep1')).StudyGuideStep1,
  '/studyGuide/2': async () => (await import('@/study/guide/StudyGuideStep2')).StudyGuideStep2,
  '/studyGuide/3': async () => (await import('@/study/guide/StudyGuideStep3')).StudyGuideStep3,
  '/studyGuide/4': async () => (await import('@/study/guide/StudyGuideStep4')).StudyGuideStep4,
  '/account': async () => (await import('@/account/AccountPage')).AccountPage,
  '/account/study': soon('学习设置'),
  '/account/grade': async () => (await import('@/account/AccountGradePage')).AccountGradePage,
  '/account/feedback': soon('意见反馈'),
  '/account/agreement': async () => (await import('@/account/AccountAgreementPage')).AccountAgreementPage,
  '/account/weixin': soon('绑定微信'),
  '/document': async () => (await import('@/net/login/DocumentPage')).DocumentPage,
  '/webview': async () => (await import('@/ui/WebViewPage')).WebViewPage,
  '/favorite': soon('收藏'),
  '/dictionary': soon('词典'),
  '/wrongQuestion': soon('错题本'),
  '/videoBook': soon('视频本'),
  '/oralBook': soon('口语本'),
  '/aiEvaluation': soon('口语测评', 'dark'),
  '/report': soon('学习报告', 'dark'),
  '/report/info': soon('学习报告'),
};

/** The sign-in page and the tabs. */
export const login = lazyPage(async () => (await import('@/net/login/LoginScreen')).LoginScreen);
export const study = lazyPage(async () => (await import('@/study/study/StudyPage')).StudyPage);
export const word = lazyPage(async () => (await import('@/study/word/WordPage')).WordPage);
export const discover = lazyPage(async () => (await import('@/study/discover/DiscoverPage')).DiscoverPage);
export const game = lazyPage(soon('宠物', 'dark'));
export const mine = lazyPage(async () => (await import('@/account/MinePage')).MinePage);

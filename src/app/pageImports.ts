import { type LoadPage, lazyPage } from './lazyPage';

const soon: LoadPage = async () => (await import('./ComingSoonPage')).ComingSoonPage;

/** The pages by their route path. Each is a download of its own in the browser. */
export const pageImports: Record<string, LoadPage> = {
  '/practice': async () => (await import('./practice/PracticePage')).PracticePage,
  '/course': soon,
  '/course/ipa': soon,
  '/course/talk': soon,
  '/course/ipa-single': soon,
  '/course/listen': soon,
  '/video': soon,
  '/help': soon,
  '/help/info': soon,
  '/help/video': soon,
  '/game/chat': soon,
  '/game/group': soon,
  '/game/pull': soon,
  '/game/info': soon,
  '/studyPlan': async () => (await import('@/study/editor/StudyPlanPage')).StudyPlanPage,
  '/wordPlan/1': async () => (await import('@/study/wordPlan')).WordPlanStep1,
  '/wordPlan/2': async () => (await import('@/study/wordPlan')).WordPlanStep2,
  '/wordPlan/3': async () => (await import('@/study/wordPlan')).WordPlanStep3,
  '/wordPlan/4': async () => (await import('@/study/wordPlan')).WordPlanStep4,
  '/word/worksheet': soon,
  '/word/worksheet-download': soon,
  '/wordbank': soon,
  '/wordbank/words': soon,
  '/wordbank/sheet': soon,
  '/photobook': soon,
  '/photobook/edit': soon,
  '/photobook/detail': soon,
  '/photoarticle': soon,
  '/photoarticle/edit': soon,
  '/photoarticle/detail': soon,
  '/studyGuide/1': async () => (await import('@/study/guide/StudyGuideStep1')).StudyGuideStep1,
  '/studyGuide/2': async () => (await import('@/study/guide/StudyGuideStep2')).StudyGuideStep2,
  '/studyGuide/3': async () => (await import('@/study/guide/StudyGuideStep3')).StudyGuideStep3,
  '/studyGuide/4': async () => (await import('@/study/guide/StudyGuideStep4')).StudyGuideStep4,
  '/account': async () => (await import('@/account/AccountPage')).AccountPage,
  '/account/study': soon,
  '/account/grade': async () => (await import('@/account/AccountGradePage')).AccountGradePage,
  '/account/feedback': soon,
  '/account/agreement': async () => (await import('@/account/AccountAgreementPage')).AccountAgreementPage,
  '/account/weixin': soon,
  '/document': async () => (await import('@/net/login/DocumentPage')).DocumentPage,
  '/webview': async () => (await import('@/ui/WebViewPage')).WebViewPage,
  '/favorite': soon,
  '/dictionary': soon,
  '/wrongQuestion': soon,
  '/videoBook': soon,
  '/oralBook': soon,
  '/aiEvaluation': soon,
  '/report': soon,
  '/report/info': soon,
};

/** The sign-in page and the tabs. */
export const login = lazyPage(async () => (await import('@/net/login/LoginScreen')).LoginScreen);
export const study = lazyPage(async () => (await import('@/study/StudyPage')).StudyPage);
export const word = lazyPage(async () => (await import('@/study/word/WordPage')).WordPage);
export const discover = lazyPage(async () => (await import('@/study/discover/DiscoverPage')).DiscoverPage);
export const game = lazyPage(soon);
export const mine = lazyPage(async () => (await import('@/account/MinePage')).MinePage);

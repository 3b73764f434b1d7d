import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { Colors } from '@/ui/theme';
import { discover, game, login, mine, study, word } from './pageImports';

export interface PageEntry {
  /** Also the name of the route. */
  path: string;
  /** Without one the page is loaded through `pageImports`. */
  component?: ComponentType<object>;
  options?: NativeStackNavigationOptions;
  /** The status bar's texts and icons: light ones on a dark page. */
  statusBar?: 'light' | 'dark';
  backgroundColor?: string;
}

export interface TabEntry {
  path: string;
  text: string;
  component?: ComponentType<object>;
  icon?: ImageSourcePropType;
  selectIcon?: ImageSourcePropType;
  statusBar?: 'light' | 'dark';
  headerShown?: boolean;
}

export const Config = {
  entryPage: '/discover',
  pages: [
    { path: '/login', component: login },
    { path: '/practice' },
    { path: '/course' },
    { path: '/course/ipa' },
    { path: '/course/talk' },
    { path: '/course/ipa-single' },
    { path: '/course/listen' },
    { path: '/video', statusBar: 'light' },
    { path: '/help' },
    { path: '/help/info' },
    { path: '/help/video', statusBar: 'light' },
    { path: '/game/chat', statusBar: 'light' },
    { path: '/game/group', statusBar: 'light' },
    { path: '/game/pull', statusBar: 'light' },
    { path: '/game/info' },
    { path: '/studyPlan' },
    { path: '/wordPlan/1' },
    { path: '/wordPlan/2' },
    { path: '/wordPlan/3' },
    { path: '/wordPlan/4' },
    { path: '/word/worksheet' },
    { path: '/word/worksheet-download' },
    { path: '/wordbank' },
    { path: '/wordbank/words' },
    { path: '/wordbank/sheet' },
    { path: '/photobook' },
    { path: '/photobook/edit' },
    { path: '/photobook/detail' },
    { path: '/photoarticle' },
    { path: '/photoarticle/edit' },
    { path: '/photoarticle/detail' },
    { path: '/studyGuide/1' },
    { path: '/studyGuide/2' },
    { path: '/studyGuide/3' },
    { path: '/studyGuide/4' },
    { path: '/account' },
    { path: '/account/study' },
    { path: '/account/grade' },
    { path: '/account/feedback' },
    { path: '/account/agreement' },
    { path: '/account/weixin' },
    { path: '/document' },
    { path: '/webview' },
    { path: '/favorite' },
    { path: '/dictionary' },
    { path: '/wrongQuestion' },
    { path: '/videoBook' },
    { path: '/oralBook' },
    { path: '/aiEvaluation', statusBar: 'light' },
    { path: '/report', statusBar: 'light' },
    { path: '/report/info' },
  ] as PageEntry[],
  tabbar: {
    color: Colors.light.icon,
    selectedColor: Colors.light.tint,
    headerShown: false,
    list: [
      {
        path: '/study',
        text: '学习',
        component: study,
        icon: require('@/assets/img/tab-study.png'),
        selectIcon: require('@/assets/img/tab-study-select.png'),
      },
      {
        path: '/word',
        text: '单词',
        component: word,
        icon: require('@/assets/img/tab-word.png'),
        selectIcon: require('@/assets/img/tab-word-select.png'),
      },
      {
        path: '/discover',
        text: '发现',
        component: discover,
        icon: require('@/assets/img/tab-discover.png'),
        selectIcon: require('@/assets/img/tab-discover-select.png'),
      },
      {
        path: '/game',
        text: '宠物',
        component: game,
        icon: require('@/assets/img/tab-game.png'),
        selectIcon: require('@/assets/img/tab-game-select.png'),
        statusBar: 'light',
      },
      {
        path: '/mine',
        text: '我的',
        component: mine,
        icon: require('@/assets/img/tab-mine.png'),
        selectIcon: require('@/assets/img/tab-mine-select.png'),
      },
    ] as TabEntry[],
  },
};

/** Gets the code of the tabs and the sign-in page once the first screen has had its time. */
export function preloadStartPages() {
  const timer = setTimeout(() => {
    // What can't be loaded now is asked for again when it is opened.
    for (const page of [discover, study, word, game, mine, login]) page.preload().catch(() => {});
  }, 1000);
  return () => clearTimeout(timer);
}

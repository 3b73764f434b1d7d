import { isRelease } from '@/base/build';
import { FileError, getFileUrl, getJson } from '@/base/files';
import { as, having, listOf, listOrEmpty, recordOf, textOrEmpty } from '@/base/reading';

export interface HelpGuideEntry {
  name: string;
  /** The article's file in the help folder; empty for one without blocks. */
  data: string;
}

/** The study guide: its articles in reading order. */
export interface HelpGuideIndex {
  title?: string;
  author?: string;
  /** Full addresses, or empty. */
  headImg: string;
  shareImg: string;
  /** Characters a minute; without it no reading time is shown. */
  wordSpeed?: number;
  list: HelpGuideEntry[];
}

interface HelpRun {
  text?: string;
  style?: unknown;
}

export interface HelpArticleBlock {
  /** "text", "pic" or "channel-video"; others are not shown. */
  type?: string;
  class?: string[];
  content?: HelpRun[];
  style?: unknown;
  src?: string;
  /** The height in percent of the width. */
  scale?: number | string;
  id?: string;
  userName?: string;
  /** What a film shows until it plays, in the help folder. */
  poster?: string;
}

export interface HelpVideoItem {
  id: number | string;
  title?: string;
  src: string;
  poster?: string;
}

const readMenu = recordOf<HelpGuideIndex>({
  wordSpeed: 'number',
  list: listOrEmpty(recordOf<HelpGuideEntry>({ name: textOrEmpty, data: textOrEmpty })),
});
const readArticle = listOf(
  recordOf<HelpArticleBlock>({
    class: listOf(as.text),
    content: listOf(recordOf<HelpRun>({ text: 'text' })),
  }),
);
const readVideos = listOf(having('src', recordOf<HelpVideoItem>({ title: 'text', src: 'text' })));

const wrongForm = (name: string) => new FileError(`${name} has another form`);

/** The help files. Each is read once in a run of the app; a failure is forgotten. */
export class HelpFiles {
  private menu?: HelpGuideIndex;
  private videos?: HelpVideoItem[];
  private articles = new Map<string, HelpArticleBlock[]>();

  constructor(
    private read: (path: string) => Promise<unknown>,
    private folder = isRelease() ? 'assets/help/' : 'assets/help-dev/',
  ) {}

  getHelpAssetUrl = (path?: string | null): string => (path ? getFileUrl(this.folder + path) : '');

  getHelpMenu = async (): Promise<HelpGuideIndex> => {
    if (this.menu) return this.menu;
    const menu = readMenu(await this.read(`${this.folder}study.json`));
    if (!menu) throw wrongForm('study.json');
    menu.headImg = this.getHelpAssetUrl(menu.headImg);
    menu.shareImg = this.getHelpAssetUrl(menu.shareImg);
    this.menu = menu;
    return menu;
  };

  getHelpArticle = async (name?: string): Promise<HelpArticleBlock[]> => {
    if (!name) return [];
    const known = this.articles.get(name);
    if (known) return known;
    const article = readArticle(await this.read(this.folder + name));
    if (!article) throw wrongForm(name);
    this.articles.set(name, article);
    return article;
  };

  getHelpVideos = async (): Promise<HelpVideoItem[]> => {
    if (this.videos) return this.videos;
    const file = await this.read(`${this.folder}video.json`);
    if (file === null) return [];
    const videos = readVideos(file);
    if (!videos) throw wrongForm('video.json');
    this.videos = videos;
    return videos;
  };

  clearHelpCache = (): void => {
    this.menu = undefined;
    this.videos = undefined;
    this.articles.clear();
  };
}

export const { getHelpAssetUrl, getHelpMenu, getHelpArticle, getHelpVideos, clearHelpCache } = new HelpFiles(
  getJson,
);

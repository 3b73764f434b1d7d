import { isRelease } from '@/base/build';
import { FileError, getFileUrl, getJson } from '@/base/files';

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

type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
const isListOf = <Item>(value: unknown, isItem: (item: unknown) => item is Item): value is Item[] =>
  Array.isArray(value) && value.every(isItem);
const isText = (value: unknown): value is string => typeof value === 'string';

const isBlock = (value: unknown): value is HelpArticleBlock =>
  isRecord(value) &&
  (value.class === undefined || isListOf(value.class, isText)) &&
  (value.content === undefined || isListOf(value.content, isRecord));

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
    const file = await this.read(`${this.folder}study.json`);
    if (!isRecord(file) || !isListOf(file.list ?? [], isRecord)) throw wrongForm('study.json');
    const { headImg, shareImg, list = [] } = file as Partial<HelpGuideIndex>;
    this.menu = {
      ...file,
      list,
      headImg: this.getHelpAssetUrl(headImg),
      shareImg: this.getHelpAssetUrl(shareImg),
    };
    return this.menu;
  };

  getHelpArticle = async (name?: string): Promise<HelpArticleBlock[]> => {
    if (!name) return [];
    const known = this.articles.get(name);
    if (known) return known;
    const file = await this.read(this.folder + name);
    if (!isListOf(file, isBlock)) throw wrongForm(name);
    this.articles.set(name, file);
    return file;
  };

  getHelpVideos = async (): Promise<HelpVideoItem[]> => {
    if (this.videos) return this.videos;
    const file = await this.read(`${this.folder}video.json`);
    if (file === null) return [];
    if (!isListOf(file, isRecord)) throw wrongForm('video.json');
    this.videos = file as Fields[] as unknown as HelpVideoItem[];
    return this.videos;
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

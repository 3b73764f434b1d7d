/** Files that the AI service writes to the file storage, such as the speech of a reply. */
export class FileReadiness {
  private answers = new Map<string, boolean>();

  constructor(
    private baseUrl: string,
    private ask: (path: string) => Promise<{ ready?: boolean } | null>,
  ) {}

  /** Forgets every answer: a "not yet" is remembered as well. */
  init(baseUrl = this.baseUrl) {
    this.baseUrl = baseUrl;
    this.answers.clear();
  }

  file = (path: string): string => this.baseUrl + path;

  isReady = async (path: string): Promise<boolean> => {
    const known = this.answers.get(path);
    if (known !== undefined) return known;
    try {
      const ready = Boolean((await this.ask(path))?.ready);
      this.answers.set(path, ready);
      return ready;
    } catch (error) {
      console.error('COS ready check failed:', error);
      return false;
    }
  };
}

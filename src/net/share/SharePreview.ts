import { Store } from '@/base/Store';

interface PreviewState {
  /** Local address of the picture that would be shared. */
  uri: string | null;
  loading: boolean;
}

/** The picture of one share sheet, from being drawn until the sheet closes. */
export class SharePreview extends Store<PreviewState> {
  private closed = false;

  constructor() {
    super({ uri: null, loading: false });
  }

  load = async (generateImage: () => Promise<string | null | undefined>): Promise<void> => {
    this.set({ uri: null, loading: true });
    const uri = await generateImage().catch(() => null);
    if (!this.closed) this.set({ uri: uri || null, loading: false });
  };

  close = (): void => {
    this.closed = true;
    this.set({ uri: null, loading: false });
  };
}

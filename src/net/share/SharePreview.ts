export interface PreviewState {
  /** Local address of the picture that would be shared. */
  uri: string | null;
  loading: boolean;
}

/** The picture of one share sheet, from being drawn until the sheet closes. */
export class SharePreview {
  private state: PreviewState = { uri: null, loading: false };
  private listeners = new Set<() => void>();
  private closed = false;

  current = () => this.state;

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  };

  load = async (generateImage: () => Promise<string | null | undefined>): Promise<void> => {
    this.change({ uri: null, loading: true });
    const uri = await generateImage().catch(() => null);
    if (!this.closed) this.change({ uri: uri || null, loading: false });
  };

  close = (): void => {
    this.closed = true;
    this.change({ uri: null, loading: false });
  };

  private change(state: PreviewState) {
    this.state = state;
    for (const listener of [...this.listeners]) listener();
  }
}

export interface BackButton {
  /** `goBack` answers false when there is nothing to go back to; then the press leaves the app. */
  handle(goBack: () => boolean): () => void;
}

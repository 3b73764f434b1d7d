export interface BackButton {
  /** `goBack` answers false when there is nothing to go back to; then the press leaves the app. */
  handle(goBack: () => boolean): () => void;
  /** For what lies over a page and is no window of its own, such as a drawer: "back" closes it first. */
  closes(close: () => void): () => void;
}

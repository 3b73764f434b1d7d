export interface Printer {
  /**
   * Makes a PDF of a page that is given as HTML text. A phone shares or saves it under this name; a browser opens its
   * print window, which saves it too. `isWanted` is asked before either opens, as making it takes a moment.
   */
  print(html: string, name: string, isWanted: () => boolean): Promise<void>;
}

export interface Printer {
  /**
   * Makes a PDF of a page that is given as HTML text. Android saves it under this name in its download folder, and says
   * so; an iPhone opens its share sheet, a browser its print window, and both save it too. `isWanted` is asked before, as
   * making it takes a moment.
   */
  print(html: string, name: string, isWanted: () => boolean): Promise<void>;
}

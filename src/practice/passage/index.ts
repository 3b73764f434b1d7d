export { PassageLineText, PassageText } from './PassageText';
export {
  type Paragraph,
  type Passage,
  type PassageLine,
  type PassageRow,
  passageFigures,
  passageLines,
  readPassage,
} from './passage';
export { ReadTips } from './ReadTips';
export { usePassagePlayer } from './usePassagePlayer';

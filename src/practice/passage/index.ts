export { PassageText } from './PassageText';
export {
  type Paragraph,
  type Passage,
  type PassageRow,
  type PassageTips,
  passageFigures,
  readPassage,
} from './passage';
export { ReadTips } from './ReadTips';
export { usePassagePlayer } from './usePassagePlayer';

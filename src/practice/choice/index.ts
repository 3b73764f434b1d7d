export { ChoiceQuestion } from './ChoiceQuestion';
export { Choices } from './Choices';
export {
  isRight,
  optionTexts,
  questionText,
  type RightOptions,
  rightOrOpen,
  rightPlaces,
  wholeQuestion,
} from './choice';

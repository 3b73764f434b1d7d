export { ChoiceQuestion } from './ChoiceQuestion';
export { Choices } from './Choices';
export {
  isRight,
  optionTexts,
  questionText,
  type RightOptions,
  rightPlaces,
  wholeQuestion,
} from './choice';

import { GradePrompt } from './GradePrompt';
import { gradeTitle, needGradeSetup, phaseOf } from './grades';

it.each([
  { grade: 0, title: '学前儿童', phase: 4 },
  { grade: 6, title: '六年级', phase: 1 },
  { grade: 7, title: '七年级', phase: 2 },
  { grade: 13, title: '成年或老人', phase: 4 },
  { grade: '07', title: '七年级', phase: 0 },
])('knows grade $grade as $title', ({ grade, title, phase }) => {
  expect(gradeTitle(grade)).toBe(title);
  expect(phaseOf(grade)).toBe(phase);
});

it.each([14, -1, 5.5, '', '7a', true, null, undefined])('asks for a grade in place of %p', (grade) => {
  expect(needGradeSetup(grade)).toBe(true);
});

it('prompts each student once, on the Discover tab alone', () => {
  const prompt = new GradePrompt();
  const open = jest.fn();
  expect(prompt.promptGradeSetOnce(1, '/study', open)).toBe(false);
  expect(prompt.promptGradeSetOnce(1, '/discover', open)).toBe(true);
  expect(prompt.promptGradeSetOnce(1, '/discover', open)).toBe(false);
  prompt.markGradePrompted(2);
  expect(prompt.promptGradeSetOnce(2, '/discover', open)).toBe(false);
  expect(open).toHaveBeenCalledTimes(1);
});

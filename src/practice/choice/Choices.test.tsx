import { render, screen, userEvent } from '@testing-library/react-native';
import { Choices, optionTexts, type RightOptions, rightPlaces } from '.';

const options = ['am', 'is', 'are'];

it('lets the pupil choose until the answer is known', async () => {
  const choose = jest.fn();
  const { rerender } = await render(<Choices options={options} chosen={0} onChoose={choose} />);
  expect(screen.getByRole('radio', { name: 'am' })).toBeChecked();
  await userEvent.press(screen.getByRole('radio', { name: 'is' }));
  await rerender(<Choices options={options} chosen={1} right={[1]} onChoose={choose} />);
  await userEvent.press(screen.getByRole('radio', { name: 'are' }));
  expect(choose.mock.calls).toEqual([[1]]);
});

it.each<{ chosen: number; right: RightOptions; marks: string[] }>([
  { chosen: 1, right: [1], marks: ['am', 'is，正确', 'are'] },
  { chosen: 2, right: [1], marks: ['am', 'is，正确', 'are，错误'] },
  { chosen: 2, right: [1, 2], marks: ['am', 'is，正确', 'are，正确'] },
  { chosen: 0, right: 'any', marks: ['am，正确', 'is', 'are'] },
  { chosen: 0, right: [], marks: ['am，错误', 'is', 'are'] },
])('marks $marks when $chosen was chosen and $right is right', async ({ chosen, right, marks }) => {
  await render(<Choices options={options} chosen={chosen} right={right} />);
  expect(screen.getAllByRole('radio').map((option) => option.props.accessibilityLabel)).toEqual(marks);
});

it('reads options and answers in every form that contents have', () => {
  expect(optionTexts({ options: ['At home', [{ type: 'text', content: 'At school' }], []] })).toEqual([
    'At home',
    'At school',
    '',
  ]);
  const answer = [2, 0] as never;
  expect([rightPlaces({ answer }), rightPlaces()]).toEqual([[2, 0], []]);
});

import { render, screen } from '@testing-library/react-native';
import { RenderAutomation, type TipsRun } from './RenderAutomation';

const run = (content: string, ...style: string[]): TipsRun => ({ type: 'text', content, style });
const texts = () => screen.queryAllByText(/./).map((text) => [text.props.children].flat().join(''));

it('counts numbered lines of all levels as one, whatever stands between them', async () => {
  const data = [run('be', 'n1'), run('Rule', 'h1'), run('am', 'n1'), run('is', 'l1', 'n2'), run('are', 'l2')];
  await render(<RenderAutomation data={data} />);
  expect(texts()).toEqual(['1. be', 'Rule', '2. am', '3. is', 'are']);
});

it('draws the runs of another element in their place, and ends where they lead back', async () => {
  const back = { type: 'ref', content: 0 } as const;
  const textbookContent = [{ content: [run('rule', 'n1'), back] as never }, { content: 'no runs' }];
  const data = [run('first', 'n1'), back, { type: 'ref', content: 1 } as const, { type: 'new' } as never];
  const { rerender } = await render(<RenderAutomation data={data} textbookContent={textbookContent} />);
  expect(texts()).toEqual(['1. first', '1. rule']);
  await rerender(<RenderAutomation data={data} />);
  expect(texts()).toEqual(['1. first']);
});

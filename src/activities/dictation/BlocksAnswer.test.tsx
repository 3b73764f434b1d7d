import { fireEvent, screen } from '@testing-library/react-native';
import { openActivity } from '@/practice/openActivity';
import { TextDictation } from './TextDictation';

const text = {
  dictationProtocol: { version: 1, exactSourceGaps: true },
  dictationSource: {
    requiredProtocolVersion: 1,
    reviewStatus: 'approved',
    revision: 'rev-1',
    reviewLedgerSha256: '0'.repeat(64),
  },
  content: [{ uuid: 11, content: 'I am Tom.', zh: '我是汤姆。' }],
};

it('gives the answer room for all blocks, and rests when their height differs by a pixel', async () => {
  await openActivity(TextDictation, {
    actions: 'kidTextDictation:1',
    elements: [],
    replies: { getTextDictationContentV1: text },
  });
  const answerBeside = async (height: number) => {
    const blocks = screen.getByRole('button', { name: 'Tom.' }).parent!;
    await fireEvent(blocks, 'layout', { nativeEvent: { layout: { height } } });
    return screen.getByText('按顺序点选下方词块').parent?.parent?.props.style;
  };
  const before = await answerBeside(160);
  expect(await answerBeside(159.67)).toEqual(before);
  expect(await answerBeside(200)).not.toEqual(before);
});

import { act, render, screen, userEvent } from '@testing-library/react-native';
import { Pressable, Text } from 'react-native';
import type { ReportProps } from '../activity/props';
import { lessonOf, offline, refused, scriptedPractice, settled } from '../scripted';
import { Index } from './Index';

const Report = ({ data, onRetry }: ReportProps) => (
  <Pressable role="button" onPress={onRetry}>
    <Text>{data ? data.map(({ averageScore }) => averageScore).join() : '没有成绩'}</Text>
  </Pressable>
);
const reports = { word: () => null, topic: Report, free: () => null, other: () => null };

it.each([offline, refused])(
  'shows the lesson’s report without its figures after %p, and can ask again',
  async (reply) => {
    const { practice, start, replies } = scriptedPractice([lessonOf('answer:3')], {
      replies: { getUserActionStats: reply },
    });
    await start();
    await render(<Index show myPractice={practice} reports={reports} onClose={() => {}} />);
    await act(settled);
    replies.getUserActionStats = [{ averageScore: 86 }];
    await userEvent.press(screen.getByText('没有成绩'));
    await act(settled);
    expect(screen.getByText('86')).toBeOnTheScreen();
  },
);

import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { Animated } from 'react-native';
import { router } from '@/base/router';
import { GradientOutline } from './GradientOutline';
import { GradientText } from './GradientText';
import { IconFont } from './IconFont';
import { drawings } from './icons/drawings';
import { Header } from './page';
import { RadioButton } from './RadioButton';
import { ThemedButton } from './ThemedButton';

const button = (name: string) => screen.getByRole('button', { name });
const layout = (width: number) => ({ nativeEvent: { layout: { x: 0, y: 0, width, height: 40 } } });

it.each([
  { state: { disabled: true }, heard: 'off' },
  { state: { loading: true }, heard: 'off' },
  { state: {}, heard: 'on' },
])('a button with $state answers "$heard"', async ({ state, heard }) => {
  const onPress = jest.fn();
  const answers = { onPress: () => onPress('on'), onPressDisable: () => onPress('off') };
  await render(
    <ThemedButton {...state} {...answers}>
      保存
    </ThemedButton>,
  );
  await userEvent.press(button('保存'));
  expect(onPress.mock.calls).toEqual([[heard]]);
});

it('lays options out in equal columns and takes the open ones', async () => {
  const onChange = jest.fn();
  const data = [
    { label: '三年级', value: 3 },
    { label: '四年级', value: 4, disabled: true },
    { label: '五年级', value: '5' },
  ];
  await render(
    <RadioButton data={data} value={3} onChange={onChange} columnStyle={{ rowNum: 3, columnGap: 12 }} />,
  );
  expect(screen.queryByRole('radio')).toBeNull();
  await fireEvent(screen.root!, 'layout', layout(300));
  expect(screen.getByRole('radio', { name: '三年级' })).toBeChecked();
  expect(screen.getByRole('radio', { name: '三年级' })).toHaveStyle({ width: 92 });
  await userEvent.press(screen.getByRole('radio', { name: '四年级' }));
  await userEvent.press(screen.getByRole('radio', { name: '五年级' }));
  expect(onChange.mock.calls).toEqual([['5']]);
});

it.each([
  { name: 'an outline', drawn: <GradientOutline colors={['#fff', '#000']} style={undefined} /> },
  { name: 'a text', drawn: <GradientText text="奖杯" colors={['#fff', '#000']} /> },
])('draws $name with a gradient to the end of its last point', async ({ drawn }) => {
  await render(drawn);
  const measured = screen.queryByText('奖杯', { includeHiddenElements: true }) ?? screen.root!;
  await fireEvent(measured, 'layout', layout(126.7));
  const canvas = screen.root!.queryAll(({ type }) => type === 'RNSVGSvgView')[0];
  expect(canvas).not.toHaveStyle({ width: 126 });
});

it('knows every icon by its exact name', async () => {
  for (const name of Object.keys(drawings)) {
    const { toJSON, unmount } = await render(<IconFont name={name} size={20} color="#000" />);
    expect(toJSON()).not.toBeNull();
    await unmount();
  }
  for (const name of ['LIKE', 'constructor', '', undefined]) {
    const { toJSON } = await render(<IconFont name={name} size={20} />);
    expect(toJSON()).toBeNull();
  }
});

it('a header goes back one page and fades in with the page', async () => {
  const back = jest.spyOn(router, 'back').mockImplementation(() => {});
  const scrollY = new Animated.Value(0);
  await render(<Header title="发现" transparent showBackSolid scrollY={scrollY} height={50} />);
  await userEvent.press(button('返回'));
  expect(back).toHaveBeenCalledTimes(1);
  expect(button('返回')).toHaveStyle({ backgroundColor: '#fff' });
  await act(() => scrollY.setValue(25));
  expect(button('返回')).not.toHaveStyle({ backgroundColor: '#fff' });
});

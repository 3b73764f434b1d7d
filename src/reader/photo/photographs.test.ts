import {
  batchResultText,
  buildPhotoCloudPath,
  fitLongSide,
  formatNotebookDate,
  keyboardScrollDelta,
} from './photographs';

it('tells of photographs', () => {
  expect([
    batchResultText(2, [1, 2], 'x'),
    batchResultText(3, [1, 3], '5 词'),
    batchResultText(1, [], '5 词'),
  ]).toEqual(['2 张都没有识别成功,请重试', '第 1、3 张识别失败,其余已识别:5 词', '5 词']);
  expect(buildPhotoCloudPath(42, 1700, 'a.b_c1')).toBe('photobook/42/1700_abc1.jpg');
  expect([keyboardScrollDelta(700.5, 800, 300, 50), keyboardScrollDelta(400, 800, 300, 50)]).toEqual([
    263, 0,
  ]);
  expect([fitLongSide(2400, 1001), fitLongSide(800, 600)]).toEqual([
    { width: 1200, height: 501 },
    { width: 800, height: 600 },
  ]);
  expect(['2024-03-05', '2024/03/05', null].map(formatNotebookDate)).toEqual(['2024.3.5', '2024/03/05', '']);
});

/** The grades in their groups. A group's place, counted from 1, is the school phase that is saved with its grades. */
export const gradeGroup = [
  {
    title: '小学',
    list: [
      { title: '一年级', grade: 1 },
      { title: '二年级', grade: 2 },
      { title: '三年级', grade: 3 },
      { title: '四年级', grade: 4 },
      { title: '五年级', grade: 5 },
      { title: '六年级', grade: 6 },
    ],
  },
  {
    title: '初中',
    list: [
      { title: '七年级', grade: 7 },
      { title: '八年级', grade: 8 },
      { title: '九年级', grade: 9 },
    ],
  },
  {
    title: '高中',
    list: [
      { title: '高一', grade: 10 },
      { title: '高二', grade: 11 },
      { title: '高三', grade: 12 },
    ],
  },
  {
    title: '其它',
    list: [
      { title: '学前儿童', grade: 0 },
      { title: '成年或老人', grade: 13 },
    ],
  },
];

/** The school phase of a grade; 0 for anything that is no grade. */
export const phaseOf = (grade: unknown): number =>
  gradeGroup.findIndex(({ list }) => list.some((one) => one.grade === grade)) + 1;

/** What the back end sends for a grade may be a text of digits. */
export function gradeTitle(grade: unknown): string | undefined {
  const number = typeof grade === 'string' && /^-?\d+$/.test(grade) ? Number(grade) : grade;
  return gradeGroup.flatMap(({ list }) => list).find((one) => one.grade === number)?.title;
}

/** Whether the pupil still has to choose a grade. */
export const needGradeSetup = (grade: unknown): boolean => gradeTitle(grade) === undefined;

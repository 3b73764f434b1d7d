import { type Choice, ChoiceSheet, type SheetProps } from './ChoiceSheet';

const add = { actionType: 'add' };

const plans: Choice[] = [
  { label: '课文学习', picture: 'assets/discover/select-study.jpg', route: '/studyPlan', params: add },
  { label: '单词学习', picture: 'assets/discover/select-word.jpg', route: '/wordPlan/1', params: add },
];

const photos: Choice[] = [
  { label: '我的课文', picture: 'assets/discover/mybook.webp', route: '/photoarticle' },
  { label: '我的单词', picture: 'assets/discover/myword.webp', route: '/photobook' },
];

/** Asks what kind of plan to add. */
export const PlanModal = (props: SheetProps) => (
  <ChoiceSheet {...props} title="选择类型" confirmText="定制学习计划" choices={plans} />
);

/** Asks what to make of photographs. */
export const PhotoEntrySheet = (props: SheetProps) => (
  <ChoiceSheet {...props} title="拍照导入个人学习材料" confirmText="下一步" choices={photos} />
);

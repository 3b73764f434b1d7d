import { OptionGroup } from '@/ui/OptionGroup';
import { gradeGroup } from './grades';

interface GradeChoiceProps {
  grade?: number;
  onChange(grade: number): void;
}

/** Every grade, in its school's group. */
export function GradeChoice({ grade, onChange }: GradeChoiceProps) {
  return gradeGroup.map(({ title, list }) => (
    <OptionGroup
      key={title}
      title={title}
      rowNum={list.length > 2 ? 3 : 2}
      data={list.map((one) => ({ label: one.title, value: one.grade }))}
      value={grade}
      onChange={onChange}
    />
  ));
}

import { ContinueC, type ContinueCProps } from './ContinueC';
import { ContinueS, type ContinueSProps } from './ContinueS';
import { ContinueV, type ContinueVProps } from './ContinueV';

export { explainQuestionStyles } from './resultBar';

type ContinueProps = { show: boolean } & (
  | ({ type: 'select' } & ContinueSProps)
  | ({ type: 'complete' } & ContinueCProps)
  | ({ type: 'voice' } & ContinueVProps)
);

/** The result bar of a question, by its kind. */
export function Continue({ show, ...props }: ContinueProps) {
  if (!show) return null;
  if (props.type === 'select') return <ContinueS {...props} />;
  if (props.type === 'complete') return <ContinueC {...props} />;
  if (props.type === 'voice') return <ContinueV {...props} />;
  return null;
}

import { View } from 'react-native';
import { StyleSheet } from '@/ui/theme';
import { ContinueC, type ContinueCProps } from './ContinueC';
import { ContinueS, type ContinueSProps } from './ContinueS';
import { ContinueV, type ContinueVProps } from './ContinueV';

export { explainQuestionStyles } from './resultBar';

export type ContinueProps = { show: boolean } & (
  | ({ type: 'select' } & ContinueSProps)
  | ({ type: 'complete' } & ContinueCProps)
  | ({ type: 'voice' } & ContinueVProps)
);

/** The result bar of a question, by its kind. */
export function Continue({ show, ...props }: ContinueProps) {
  if (!show) return null;
  return (
    <View style={styles.place}>
      {props.type === 'select' && <ContinueS {...props} />}
      {props.type === 'complete' && <ContinueC {...props} />}
      {props.type === 'voice' && <ContinueV {...props} />}
    </View>
  );
}

/** The bars that cover the bottom lie in the activity itself, wherever this stands. */
const styles = StyleSheet.create({ place: { position: 'static' } });

import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { StyleSheet, s } from '@/ui/theme';
import { BarButton, type ResultBarProps, TeacherButton, VerdictBar, VerdictTitle } from './resultBar';
import { useErrorReport } from './useErrorReport';

export interface ContinueSProps extends ResultBarProps {
  clickNext?(): void;
}

/** The result bar of a choice question. */
export function ContinueS({ state, visit, clickAi, clickNext, size }: ContinueSProps) {
  const report = useErrorReport(visit);
  const mini = size === 'mini';
  const { bottom } = useSafeAreaInsets();
  return (
    <VerdictBar state={state} style={[styles.bar, mini && styles.miniBar]}>
      <VerdictTitle state={state} mini={mini} onReport={report.open} />
      <View
        style={[
          styles.buttons,
          mini && styles.miniButtons,
          { paddingBottom: Math.max(bottom, s(mini ? 14 : 20)) },
        ]}
      >
        <TeacherButton mini={mini} onPress={clickAi} />
        <BarButton label="继续练习" look="next" mini={mini} width={271} miniWidth={220} onPress={clickNext} />
      </View>
      {report.sheet}
    </VerdictBar>
  );
}

const styles = StyleSheet.create({
  bar: { bottom: 0, minHeight: s(218) },
  miniBar: { minHeight: s(176) },
  buttons: { alignItems: 'center', gap: s(20), marginTop: s(36) },
  miniButtons: { marginTop: s(20) },
});

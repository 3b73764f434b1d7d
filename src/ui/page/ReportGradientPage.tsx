import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { GradientView } from '../GradientView';
import { StyleSheet } from '../theme';

interface ReportGradientPageProps {
  pageStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The green ground of the pages that are made for parents. */
export const ReportGradientPage = ({ pageStyle, children }: ReportGradientPageProps) => (
  <GradientView
    colors={['#33CB9F 0%', '#3BC97C 55%', '#91D45B 100%']}
    direction="bottom"
    style={[styles.page, pageStyle]}
  >
    {children}
  </GradientView>
);

const styles = StyleSheet.create({ page: { flex: 1 } });

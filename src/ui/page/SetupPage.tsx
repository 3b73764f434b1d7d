import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { setingStyles } from '../setingStyles';
import { column, StyleSheet, s } from '../theme';
import { Footer } from './Footer';
import { Header } from './Header';

interface SetupPageProps {
  title?: string;
  /** Takes the title's place, and stays while the page scrolls. */
  header?: ReactNode;
  children: ReactNode;
  /** The page's buttons. */
  footer?: ReactNode;
}

/** A page on which a pupil sets something up: choices that scroll, and what to do with them at the bottom. */
export function SetupPage({ title, header, children, footer }: SetupPageProps) {
  return (
    <View style={setingStyles.page}>
      {header ?? <Header title={title} hairline={false} />}
      <ScrollView
        style={setingStyles.scroll}
        contentContainerStyle={[setingStyles.scrollContent, column, styles.choices]}
        keyboardShouldPersistTaps="handled"
      >
        {children}
      </ScrollView>
      {footer && <Footer hairline>{footer}</Footer>}
    </View>
  );
}

const styles = StyleSheet.create({ choices: { paddingTop: s(8) } });

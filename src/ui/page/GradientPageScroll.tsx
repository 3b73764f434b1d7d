import { type ComponentRef, type ReactNode, type Ref, useState } from 'react';
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { StyleSheet, s } from '../theme';
import { GradientPage, type GradientPageProps } from './GradientPage';
import { globalStyles } from './globalStyles';
import { Header } from './Header';

export interface GradientPageScrollProps extends GradientPageProps {
  title?: string;
  titleColor?: string;
  titleBgColor?: string;
  titleTransparent?: boolean;
  back?: boolean;
  backSolid?: boolean;
  headerRight?: ReactNode;
  headerRightStyle?: StyleProp<ViewStyle>;
  scrollRef?: Ref<ComponentRef<typeof ScrollView>>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** Lies between the header and the scrolled content. */
  background?: ReactNode;
  /** Lies under the scrolled content. */
  footer?: ReactNode;
  /** The footer appears once the page has scrolled this far. */
  footerShowOffset?: number;
}

/** A whole scrolling page, whose header turns opaque as it scrolls. */
export function GradientPageScroll({ footerShowOffset = 0, ...props }: GradientPageScrollProps) {
  const { bottom } = useSafeAreaInsets();
  const [scrollY] = useState(() => new Animated.Value(0));
  const [passed, setPassed] = useState(false);
  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const offset = nativeEvent.contentOffset.y;
    scrollY.setValue(offset);
    setPassed(offset >= footerShowOffset);
  }
  return (
    <GradientPage gradientColors={props.gradientColors} pageStyle={props.pageStyle}>
      <Header
        title={props.title}
        titleColor={props.titleColor}
        bgColor={props.titleBgColor}
        transparent={props.titleTransparent}
        showBackButton={props.back ?? false}
        showBackSolid={props.backSolid}
        right={props.headerRight}
        rightStyle={props.headerRightStyle}
        scrollY={scrollY}
        style={styles.header}
      />
      {props.background}
      <ScrollView
        ref={props.scrollRef}
        style={globalStyles.scroll}
        contentContainerStyle={[
          globalStyles.scrollContent,
          { paddingBottom: Math.max(bottom, s(20)) },
          props.contentContainerStyle,
        ]}
        scrollEventThrottle={16}
        onScroll={follow}
      >
        {props.children}
      </ScrollView>
      {(!footerShowOffset || passed) && props.footer}
    </GradientPage>
  );
}

const styles = StyleSheet.create({ header: { zIndex: 1 } });

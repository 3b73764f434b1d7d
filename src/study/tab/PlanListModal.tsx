import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Platform, useWindowDimensions, View } from 'react-native';
import { useNativeDriver } from '@/ui/animation';
import { Cover } from '@/ui/Cover';
import { motionTime } from '@/ui/lessMotion';
import { GradientPage } from '@/ui/page';
import { Colors, Ground, hexAlpha, StyleSheet } from '@/ui/theme';
import { PlanList } from './PlanList';
import type { PlanTab } from './PlanTab';

/** How long the drawer slides, in milliseconds. */
const SLIDE = 220;

interface PlanListModalProps {
  tab: PlanTab;
  showPlans: boolean;
  setShowPlans(show: boolean): void;
  /** The tab's page, which moves aside for the drawer. */
  children: ReactNode;
}

/** The drawer of a tab's plans, which pushes the tab's page to the right. */
export function PlanListModal({ tab, showPlans, setShowPlans, children }: PlanListModalProps) {
  const { width } = useWindowDimensions();
  const planWidth = Math.min(0.75 * width, 375);
  const { slide, mounted } = useSlide(showPlans);
  const close = () => setShowPlans(false);
  const shifted = (from: number, to: number) => ({
    transform: [{ translateX: slide.interpolate({ inputRange: [0, 1], outputRange: [from, to] }) }],
  });
  return (
    <View style={styles.stage}>
      <GradientPage isCovered={showPlans} pageStyle={shifted(0, planWidth)}>
        {children}
      </GradientPage>
      {mounted && (
        <Cover label="学习计划" onClose={close}>
          <Animated.View style={[styles.overlay, { opacity: slide }]}>
            {/* Not a button for screen readers, which close the drawer with the system's back. */}
            <View
              testID="plan-overlay"
              style={StyleSheet.absoluteFill}
              onStartShouldSetResponder={() => true}
              onResponderRelease={close}
            />
          </Animated.View>
          <Animated.View style={[styles.panel, { width: planWidth }, shifted(-planWidth, 0)]}>
            <PlanList tab={tab} onClose={close} />
          </Animated.View>
        </Cover>
      )}
    </View>
  );
}

/** 0 is closed, 1 open. A turn on the way starts from where the drawer is. */
function useSlide(open: boolean) {
  const [slide] = useState(() => new Animated.Value(0));
  const [mounted, setMounted] = useState(open);
  if (open && !mounted) setMounted(true);
  useEffect(() => {
    const movement = Animated.timing(slide, {
      toValue: open ? 1 : 0,
      duration: motionTime(SLIDE),
      useNativeDriver,
    });
    movement.start(({ finished }) => {
      if (finished && !open) setMounted(false);
    });
    return () => movement.stop();
  }, [open, slide]);
  return { slide, mounted };
}

const styles = StyleSheet.create({
  stage: {
    flex: 1,
    overflow: 'hidden',
    // With "hidden" a browser would scroll the page to a control that gets the focus beside the screen.
    ...Platform.select<object>({ web: { overflow: 'clip' } }),
  },
  overlay: { ...StyleSheet.absoluteFill, backgroundColor: hexAlpha(Colors.dark.background, 0.4) },
  panel: { position: 'absolute', top: 0, bottom: 0, left: 0, backgroundColor: Ground.backdrop },
});

import type { ReactNode } from 'react';
import { type Animated, View } from 'react-native';
import { type PagePath, router } from '@/base/router';
import type { CupState } from '@/game/CupCounter';
import { CUP_COLORS, CupBalance } from '@/game/frame/CupBalance';
import { Dialog } from '@/ui/Dialog';
import { GradientIcon } from '@/ui/GradientIcon';
import { Header } from '@/ui/page';
import { Text } from '@/ui/Text';
import { TextTap } from '@/ui/TextTap';
import { Colors, Ink, ms, StyleSheet, s } from '@/ui/theme';
import { useMilestone } from './useMilestone';

interface TabHeaderPlanProps extends CupState {
  /** What the button of the plan drawer says. */
  leftText: string;
  setShowPlans(show: boolean): void;
  /** The background fades in while the tab scrolls. */
  scrollY?: Animated.Value;
  /** Without `scrollY`: no background at all. */
  transparent?: boolean;
  /** The page that imports from photographs; without one there is no button. */
  photoRoute?: PagePath;
  /** Lies under the bar. */
  children?: ReactNode;
}

/** The header of the Study and the Word tab: plans, cups, photographs. */
export function TabHeaderPlan({
  leftText,
  setShowPlans,
  photoRoute,
  children,
  ...props
}: TabHeaderPlanProps) {
  const { milestone, show, setShow } = useMilestone(props.cupNumber);
  return (
    <>
      <Header
        hairline={false}
        scrollY={props.scrollY}
        transparent={props.transparent}
        leftStyle={styles.side}
        left={
          <TextTap
            label={leftText}
            icon="wenzhangpailie-"
            color={Ink.strong}
            onPress={() => setShowPlans(true)}
            style={styles.button}
          />
        }
        center={<CupBalance cupMove={props.cupMove} cupNumber={props.cupNumber} />}
        right={
          photoRoute && (
            <TextTap
              label="拍照导入"
              picture="assets/discover/photo/photo-grey.png"
              color={Ink.strong}
              onPress={() => router.navigate(photoRoute)}
              style={styles.button}
            />
          )
        }
      />
      {children}
      <Dialog
        show={show}
        setShow={setShow}
        icon={
          <View style={styles.milestone}>
            <GradientIcon name="cup" size={ms(56)} colors={CUP_COLORS} direction="bottom" />
            <Text style={styles.milestoneNumber}>{milestone}</Text>
          </View>
        }
        title={`恭喜奖杯突破${milestone}杯`}
        content="在穗岚Zoo，你可以领取一只宠物小伙伴"
        confirmText="立即领取"
        confirm={() => router.switchTab('/game')}
        cancelText="稍后领取"
      />
    </>
  );
}

const styles = StyleSheet.create({
  side: { width: '25%' },
  button: { minHeight: s(32) },
  milestone: { flexDirection: 'row', alignItems: 'center', gap: s(8) },
  milestoneNumber: { fontSize: ms(40), lineHeight: ms(48), fontWeight: '800', color: Colors.light.gold },
});

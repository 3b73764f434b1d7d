import { useWindowDimensions, View } from 'react-native';
import { TurningRing } from '@/practice/frame/TurningRing';
import { GradientText } from '@/ui/GradientText';
import { IconTap } from '@/ui/IconTap';
import { Moving } from '@/ui/Moving';
import { Colors, Ink, StyleSheet, s, Type } from '@/ui/theme';
import { Burst } from '../frame/Burst';
import { Card } from '../frame/Card';
import { GameButton } from '../frame/GameButton';
import type { PetCardDefinition } from '../records';
import type { PetCardGroup } from './groups';
import { Merging } from './Merging';
import { type BreedingOptions, type BreedingStep, useBreeding } from './useBreeding';

interface BreedingProps extends BreedingOptions {
  group: PetCardGroup;
  pet: PetCardDefinition;
}

/** The height of the stage, and of all around it. */
const STAGE = s(330);
const AROUND = s(276);

const GOLD = [Colors.dark.goldGrad, Colors.dark.gold];
const GOLD_RING = ['rgba(255, 206, 122, 0.25)', Colors.dark.gold] as const;
const FADE = [{ opacity: 0 }, { opacity: 1 }] as const;

/** The ceremony: three cards slide together, an egg waits, and the new pet appears. */
export function Breeding({ group, pet, ...options }: BreedingProps) {
  const { onClose } = options;
  const { step, bred, onMerge } = useBreeding(group, options);
  // On low screens the stage shrinks, and gives its room to the buttons.
  const scale = Math.min((useWindowDimensions().height * 0.9 - AROUND) / STAGE, 1);
  const shrunk = { transform: [{ scale }], marginVertical: (STAGE * (scale - 1)) / 2 };
  const isGrown = bred === 3;
  const lines: Record<BreedingStep, readonly [top: string, bottom: string]> = {
    init: ['', '是否使用三张卡片，进行宠物培育'],
    merge: ['', ''],
    loading: ['培育中', `${isGrown ? '' : '有一定机率'}直接获得成熟期的宠物`],
    over: [isGrown ? '成熟期' : '成长期', isGrown ? '欢迎来到动物城' : '希望你能温柔照顾我'],
  };
  const [top, bottom] = lines[step];
  return (
    <View style={styles.ceremony}>
      <GradientText text={top || '\u3000'} colors={GOLD} style={styles.top} />
      <View style={[styles.stage, shrunk]}>
        {(step === 'init' || step === 'merge') && (
          <Merging image={pet.images[0]} isMerging={step === 'merge'} />
        )}
        <Moving
          frames={FADE}
          time={step === 'loading' ? 250 : 200}
          isOn={step === 'loading'}
          style={styles.middle}
        >
          <Card image="hero_loading.webp" width={s(200)} />
        </Moving>
        {bred && (
          // Loads while the others are on stage.
          <>
            <Burst size={s(460)} isOn={step === 'over'} />
            <Moving frames={FADE} time={250} isOn={step === 'over'} style={styles.middle}>
              <Card
                image={pet.images[bred - 1]}
                width={s(200)}
                film={step === 'over' ? 'plays' : 'waits'}
                label={pet.card_name}
              />
            </Moving>
          </>
        )}
      </View>
      <GradientText text={pet.card_name} colors={GOLD} style={styles.name} />
      <GradientText text={bottom || '\u3000'} colors={GOLD} style={styles.bottom} />
      <View style={styles.foot}>
        {step === 'init' && (
          <>
            <GameButton plain size="medium" text="开始培育" onPress={() => void onMerge()} />
            <IconTap
              icon="close"
              label="关闭"
              size={16}
              color={Ink.onColor}
              onPress={onClose}
              style={styles.close}
            />
          </>
        )}
        {step === 'loading' && <TurningRing size={40} time={900} colors={GOLD_RING} />}
        {step === 'over' && <GameButton plain size="medium" text="确定" onPress={onClose} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ceremony: { alignItems: 'center', gap: s(10) },
  stage: { width: '100%', height: STAGE, alignItems: 'center', justifyContent: 'center' },
  middle: { position: 'absolute', pointerEvents: 'none' },
  top: { ...Type.display, fontWeight: '700' },
  name: { ...Type.display, fontWeight: '700' },
  bottom: { ...Type.body },
  foot: { height: s(112), alignItems: 'center', gap: s(20), paddingTop: s(8) },
  close: {
    padding: s(9),
    borderRadius: s(20),
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.6)',
  },
});

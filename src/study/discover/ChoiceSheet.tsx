import { useState } from 'react';
import { View } from 'react-native';
import { type PagePath, type RouteParams, router } from '@/base/router';
import { IconFont } from '@/ui/IconFont';
import { Picture } from '@/ui/Picture';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Colors, Ground, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { UnionModal } from '@/ui/UnionModal';
import { useAfterClosing } from '@/ui/useAfterClosing';

export interface Choice {
  label: string;
  picture: string;
  route: PagePath;
  params?: RouteParams;
}

export interface SheetProps {
  show?: boolean;
  setShow(show: boolean): void;
}

interface ChoiceSheetProps extends SheetProps {
  title: string;
  confirmText: string;
  choices: readonly Choice[];
}

/** A sheet with two pictures of where to go. The page opens once the sheet is gone. */
export function ChoiceSheet({ show = false, setShow, title, confirmText, choices }: ChoiceSheetProps) {
  const [chosen, setChosen] = useState(0);
  const [shown, setShown] = useState(show);
  if (shown !== show) {
    setShown(show);
    if (show) setChosen(0);
  }
  const { afterClosing, closing } = useAfterClosing();
  function close(action?: () => void) {
    afterClosing(action);
    setShow(false);
  }
  function open() {
    const choice = choices[chosen];
    if (choice) router.navigate(choice.route, choice.params);
  }
  return (
    <UnionModal
      {...closing}
      visible={show}
      title={title}
      showClose
      onClose={close}
      confirmText={confirmText}
      onConfirm={() => close(open)}
    >
      <View role="radiogroup" aria-label={title} style={styles.choices}>
        {choices.map((choice, i) => (
          <Option key={choice.route} {...choice} chosen={i === chosen} onPress={() => setChosen(i)} />
        ))}
      </View>
    </UnionModal>
  );
}

function Option({ label, picture, chosen, onPress }: Choice & { chosen: boolean; onPress(): void }) {
  return (
    <Tap role="radio" aria-checked={chosen} label={label} onPress={onPress} style={styles.choice}>
      <View style={[styles.ring, chosen && styles.chosenRing]}>
        <Picture path={picture} contentFit="cover" style={styles.picture} />
        {chosen && (
          <View style={styles.tick}>
            <IconFont name="duihao" size={ms(14)} color={Ink.onColor} />
          </View>
        )}
      </View>
      <Text style={[styles.label, chosen && styles.chosenLabel]}>{label}</Text>
    </Tap>
  );
}

const styles = StyleSheet.create({
  choices: { flexDirection: 'row', justifyContent: 'center', gap: s(32), paddingVertical: s(20) },
  choice: { alignItems: 'center', gap: s(10) },
  ring: { padding: s(4), borderRadius: s(60), borderWidth: s(3), borderColor: 'transparent' },
  chosenRing: { borderColor: Colors.light.tint },
  picture: { width: s(100), height: s(100), borderRadius: s(50) },
  tick: {
    position: 'absolute',
    right: s(4),
    bottom: s(4),
    width: s(26),
    height: s(26),
    borderRadius: s(13),
    borderWidth: s(2),
    borderColor: Ground.page,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.light.tint,
  },
  label: { ...Type.lead, color: Ink.soft },
  chosenLabel: { fontWeight: '600', color: Ink.strong },
});

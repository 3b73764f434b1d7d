import { View } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { card, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import type { BookUnits } from './BookCatalogue';

type Unit = NonNullable<BookUnits['units']>[number];

interface UnitListProps {
  units: Unit[];
  /** Makes each unit a button. `unitNo` counts from 1. */
  onOpen?(unit: Unit, unitNo: number): void;
}

/** The units of a book on a card. */
export const UnitList = ({ units, onOpen }: UnitListProps) => (
  <View role="list" style={styles.units}>
    {units.map((unit, i) => {
      const content = (
        <>
          <Text style={styles.number}>{i + 1}</Text>
          <Text style={styles.name}>{unit.title}</Text>
        </>
      );
      return (
        <View key={unit.tbuId} role="listitem" style={i > 0 && styles.line}>
          {onOpen ? (
            <Tap label={unit.title} onPress={() => onOpen(unit, i + 1)} style={styles.unit}>
              {content}
              <IconFont name="right" size={ms(14)} color={Ink.faint} />
            </Tap>
          ) : (
            <View style={styles.unit}>{content}</View>
          )}
        </View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  units: { ...card, paddingHorizontal: s(16) },
  unit: { flexDirection: 'row', alignItems: 'center', gap: s(12), paddingVertical: s(14) },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Ink.line },
  number: { ...Type.label, minWidth: s(20), textAlign: 'center', color: Ink.muted },
  name: { ...Type.lead, flex: 1, color: Ink.strong },
});

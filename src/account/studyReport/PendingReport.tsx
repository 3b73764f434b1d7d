import { View } from 'react-native';
import { Pending, type PendingProps } from '@/ui/Pending';
import { cardStyles } from './cardStyles';

/** On a card of its own: the page behind it is green, as is the busy sign. */
export const PendingReport = (props: PendingProps) => (
  <View style={cardStyles.card}>
    <Pending {...props} />
  </View>
);

import { StyleSheet } from 'react-native';

/**
 * Which touches a view takes, each a style of its own. "box-none" and "box-only" come from a style table, since the
 * browser ignores them in a style that is written where it is used.
 */
export const touches = StyleSheet.create({
  auto: { pointerEvents: 'auto' },
  none: { pointerEvents: 'none' },
  'box-none': { pointerEvents: 'box-none' },
  'box-only': { pointerEvents: 'box-only' },
});

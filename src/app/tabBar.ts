import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import type { ViewStyle } from 'react-native';

interface TabBarFacts {
  isTablet: boolean;
  /** The small outer screen of the folding phone. */
  isOuterScreen: boolean;
  isWide: boolean;
  /** The bottom safe-area inset. */
  bottom: number;
}

interface TabBarLook {
  style?: ViewStyle;
  iconSize: number;
  labelSize: number;
  labelPosition?: BottomTabNavigationOptions['tabBarLabelPosition'];
}

/** The measures of the tab bar. Without a style those of the navigator hold. */
export function tabBarLook({ isTablet, isOuterScreen, isWide, bottom }: TabBarFacts): TabBarLook {
  if (isTablet && isWide) {
    return {
      style: { height: 56 + bottom, paddingTop: 6, paddingBottom: bottom + 6 },
      iconSize: 30,
      labelSize: 14,
      labelPosition: 'beside-icon',
    };
  }
  if (isTablet) {
    return {
      style: { height: 96 + bottom, paddingTop: 14, paddingBottom: bottom + 12 },
      iconSize: 40,
      labelSize: 14,
      labelPosition: 'below-icon',
    };
  }
  if (isOuterScreen) {
    const space = Math.max(4, bottom - 20);
    return { style: { height: 44 + space, paddingBottom: space }, iconSize: 27, labelSize: 10 };
  }
  return { iconSize: 27, labelSize: 10 };
}

import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { ReactNode } from 'react';
import { Image, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isTablet } from '@/base/device';
import { useOnScreen } from '@/base/useOnScreen';
import { useVisits } from '@/base/useVisits';
import { unfinishedDraw } from '@/game/unfinishedDraw';
import { device } from '@/platform/device';
import { isDuoOuterScreen } from '@/ui/page';
import { covered } from '@/ui/page/covered';
import { loadPage } from './loadPage';
import { PageBoundary } from './PageBoundary';
import { Config } from './routes';
import { tabBarLook } from './tabBar';

const Tabs = createBottomTabNavigator();

const { color, selectedColor, headerShown, list } = Config.tabbar;

/** The tab bar's colours under the pet cards, whose page is dark. */
const NIGHT = { backgroundColor: '#1D1B40', borderTopColor: '#1D1B40' };

export function DynamicTabs() {
  useVisits(unfinishedDraw);
  const { width, height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const { style, iconSize, labelSize, labelPosition } = tabBarLook({
    isTablet,
    isOuterScreen: isDuoOuterScreen(device.os, device.modelId, width, height),
    isWide: width > height,
    bottom,
  });
  return (
    <Tabs.Navigator
      initialRouteName={Config.entryPage}
      backBehavior="initialRoute"
      screenLayout={({ children }) => <TabPage>{children}</TabPage>}
      screenOptions={{
        headerShown,
        tabBarActiveTintColor: selectedColor,
        tabBarInactiveTintColor: color,
        tabBarAllowFontScaling: false,
        // Chinese type is taller than the room that the bar gives a line.
        tabBarLabelStyle: { fontSize: labelSize, lineHeight: labelSize * 1.3, flexShrink: 0 },
        tabBarLabelPosition: labelPosition,
        // Without a size of its own a tablet's icon lies over its label.
        tabBarIconStyle: { width: iconSize, height: iconSize },
      }}
    >
      {list.map((tab) => (
        <Tabs.Screen
          key={tab.path}
          name={tab.path}
          component={tab.component ?? loadPage(tab.path)}
          options={{
            title: tab.text,
            tabBarLabel: tab.text,
            headerShown: tab.headerShown ?? headerShown,
            tabBarStyle: tab.path === '/game' ? [style, NIGHT] : style,
            tabBarIcon: ({ focused }) => {
              const icon = focused ? tab.selectIcon : tab.icon;
              return icon ? <Image source={icon} style={{ width: iconSize, height: iconSize }} /> : null;
            },
          }}
        />
      ))}
    </Tabs.Navigator>
  );
}

/** A browser's Tab key leaves out the tabs that aren't shown. */
function TabPage({ children }: { children: ReactNode }) {
  return (
    <View {...covered(!useOnScreen())} style={{ flex: 1 }}>
      <PageBoundary>{children}</PageBoundary>
    </View>
  );
}

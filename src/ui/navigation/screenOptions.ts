import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Platform, PlatformColor } from 'react-native';
import type { ThemeNative } from '@/ui/theme/themeNative';

/** The system's own background behind a large title; only iOS has large titles. */
function largeHeaderBackground(name: 'systemBackgroundColor' | 'systemGroupedBackground') {
  return Platform.OS === 'ios' ? { backgroundColor: PlatformColor(name) as unknown as string } : undefined;
}

/** A long title leaves room for the buttons; phones see to that by themselves. */
const browserHeader = Platform.OS === 'web' && {
  headerTitleContainerStyle: { flexShrink: 1 },
  headerRightContainerStyle: { flexBasis: 'auto', flexShrink: 0 },
  headerTitleStyle: { fontFamily: 'System' },
};

/** The options of every stack as a whole. */
export function getScreenOptions(theme: ThemeNative): NativeStackNavigationOptions {
  return {
    ...browserHeader,
    headerBlurEffect: 'prominent',
    headerLargeStyle: largeHeaderBackground('systemBackgroundColor'),
    headerLargeTitleShadowVisible: false,
    headerShadowVisible: false,
    headerTintColor: theme.onSurface,
    headerTransparent: false,
    title: '',
  };
}

/** Added for the screens that are made of grouped lists. */
export const screenOptionsSettings: NativeStackNavigationOptions = {
  headerLargeStyle: largeHeaderBackground('systemGroupedBackground'),
};

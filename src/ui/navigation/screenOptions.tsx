import type { NativeStackHeaderBackProps, NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Platform } from 'react-native';
import { getSystemColor } from '@/platform/systemColors';
import { BrowserHeaderBackButton } from '@/ui/headers/BrowserHeaderBackButton';
import { getModalBackOptions } from '@/ui/headers/getModalBackOptions';
import type { ThemeNative } from '@/ui/theme/themeNative';

/**
 * In browsers, makes room for the buttons next to a long title, and translates the label of the back button. Native
 * headers do both by default.
 */
const browserHeaderOptions = Platform.OS === 'web' && {
  // If there is no back button, render nothing, so that the title is aligned with the page.
  headerLeft: (props: NativeStackHeaderBackProps) => props.canGoBack && <BrowserHeaderBackButton {...props} />,
  // React Navigation limits the width of titles even if there are no buttons.
  headerTitleContainerStyle: { flexShrink: 1, maxWidth: '100%' },
  headerRightContainerStyle: { flexBasis: 'auto', flexShrink: 0 },
};

/** Returns the default options of every stack navigator. */
export function getScreenOptions(theme: ThemeNative): NativeStackNavigationOptions {
  return {
    ...browserHeaderOptions,
    headerBlurEffect: 'prominent',
    headerLargeStyle: { backgroundColor: getSystemColor('systemBackgroundColor') },
    headerLargeTitleShadowVisible: false,
    headerShadowVisible: false,
    headerTintColor: theme.onSurface,
    title: '',
  };
}

/** Options of every modal screen. The back arrow is also there while the screen is loading, or if that fails. */
export const modalScreenOptions: NativeStackNavigationOptions = {
  presentation: 'modal',
  ...getModalBackOptions(true),
};

/** Additional options for screens that consist of grouped lists. */
export const screenOptionsSettings: NativeStackNavigationOptions = {
  headerLargeStyle: { backgroundColor: getSystemColor('systemGroupedBackground') },
};

/** Options for pages with a large title on iOS. The title is part of the page, so a coloured header would cover it. */
export const screenOptionsLargeTitle: NativeStackNavigationOptions = {
  headerLargeTitleEnabled: true,
  headerLargeStyle: { backgroundColor: 'transparent' },
};

import type { NativeStackHeaderBackProps, NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Platform } from 'react-native';
import { getSystemColor } from '@/platform/systemColors';
import { BrowserBackButton } from '@/ui/headers/BrowserBackButton';
import type { ThemeNative } from '@/ui/theme/themeNative';

/** A long title leaves room for the buttons, and the arrow speaks the reader's language; phones see to that by themselves. */
const browserHeader = Platform.OS === 'web' && {
  // Where there is no arrow, the title begins where the page does.
  headerLeft: (props: NativeStackHeaderBackProps) => props.canGoBack && <BrowserBackButton {...props} />,
  headerTitleContainerStyle: { flexShrink: 1 },
  headerRightContainerStyle: { flexBasis: 'auto', flexShrink: 0 },
};

/** The options of every stack as a whole. */
export function getScreenOptions(theme: ThemeNative): NativeStackNavigationOptions {
  return {
    ...browserHeader,
    headerBlurEffect: 'prominent',
    headerLargeStyle: { backgroundColor: getSystemColor('systemBackgroundColor') },
    headerLargeTitleShadowVisible: false,
    headerShadowVisible: false,
    headerTintColor: theme.onSurface,
    title: '',
  };
}

/** Added for the screens that are made of grouped lists. */
export const screenOptionsSettings: NativeStackNavigationOptions = {
  headerLargeStyle: { backgroundColor: getSystemColor('systemGroupedBackground') },
};

/** For the pages whose title is large on iOS. It lies on the page itself, where a colour of the header would cover it. */
export const screenOptionsLargeTitle: NativeStackNavigationOptions = {
  headerLargeTitleEnabled: true,
  headerLargeStyle: { backgroundColor: 'transparent' },
};

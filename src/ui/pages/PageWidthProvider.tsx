import { createContext, type ReactNode, useContext } from 'react';
import { Platform, useWindowDimensions } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';

const PageWidthContext = createContext(0);

/** Provides the width that pages can use: that of the window without the notches in landscape. */
export function PageWidthProvider({ children }: { children: ReactNode }) {
  const frame = useSafeAreaFrame();
  const window = useWindowDimensions();
  // In browsers, the frame doesn't change with the size of the window.
  const { width } = Platform.OS === 'web' ? window : frame;
  const insets = useSafeAreaInsets();
  return <PageWidthContext value={width - insets.left - insets.right}>{children}</PageWidthContext>;
}

export const usePageWidth = () => useContext(PageWidthContext);

import { createContext, type ReactNode, useContext } from 'react';
import { Platform, useWindowDimensions } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';

const PageWidthContext = createContext(0);

/** Measures how wide the content of a page may be: the window between the notches of a phone held sideways. */
export function PageWidthProvider({ children }: { children: ReactNode }) {
  const frame = useSafeAreaFrame();
  const window = useWindowDimensions();
  // In browsers the frame stays as it was when the page opened.
  const { width } = Platform.OS === 'web' ? window : frame;
  const insets = useSafeAreaInsets();
  return <PageWidthContext value={width - insets.left - insets.right}>{children}</PageWidthContext>;
}

export const usePageWidth = () => useContext(PageWidthContext);

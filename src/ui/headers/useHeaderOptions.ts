import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { startTransition, useLayoutEffect, useRef } from 'react';
import { PixelRatio, Platform } from 'react-native';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { mediumFont } from '@/ui/theme/fontMaterialStyles';
import { getFittingTitleSize } from './getFittingTitleSize';
import type { HeaderButton } from './headerButtons';

interface HeaderAppearance {
  titleText: string;
  isTitleSetByNavigator?: boolean;
  buttons: HeaderButton[];
  /** Total width of the buttons on the right. */
  buttonsWidth?: number;
  /** Other values that the header options depend on. */
  [part: string]: unknown;
}

const DEFAULT_TITLE_SIZE = Platform.select({ ios: 17, android: 20, default: 18 });
const titleFont = Platform.OS === 'web' && { fontFamily: 'System', fontWeight: mediumFont.fontWeight };

/** Browsers would otherwise render an empty heading. */
const renderNoTitle = () => null;

/**
 * Sets the header options of the current screen, and updates them only when the header's appearance changes: new
 * options re-render the navigator, and maybe the caller. The buttons always call their latest `onTap`. A title that
 * doesn't fit next to the buttons gets smaller.
 */
export function useHeaderOptions(
  appearance: HeaderAppearance,
  getOptions: (buttons: HeaderButton[]) => NativeStackNavigationOptions,
) {
  const navigation = useNavigation();
  // Only Android scales header titles with the system's font scale.
  const fontScale = Platform.OS === 'android' ? PixelRatio.getFontScale() : 1;
  const size = getFittingTitleSize(
    appearance.titleText,
    DEFAULT_TITLE_SIZE * fontScale,
    usePageWidth(),
    appearance.buttonsWidth ?? 0,
  );
  const fontSize = size / fontScale;
  const latest = useRef(appearance.buttons);
  useLayoutEffect(() => {
    latest.current = appearance.buttons;
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the options only change with the header's appearance.
  useLayoutEffect(() => {
    const buttons = appearance.buttons.map((button, index) => ({
      ...button,
      onTap: button.onTap && (() => latest.current[index]?.onTap?.()),
    }));
    const headerTitleStyle = { ...titleFont, fontSize };
    const setOptions = () =>
      navigation.setOptions({
        title: appearance.titleText,
        headerTitle: appearance.titleText || Platform.OS !== 'web' ? undefined : renderNoTitle,
        headerTitleStyle,
        ...getOptions(buttons),
      });
    if (appearance.isTitleSetByNavigator) startTransition(setOptions);
    else setOptions();
  }, [JSON.stringify(appearance), fontSize]);
}

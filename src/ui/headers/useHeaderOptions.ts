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
  /** Of the buttons at the right end. */
  buttonsWidth?: number;
  /** Whatever else the options are made of. */
  [part: string]: unknown;
}

const DEFAULT_TITLE_SIZE = Platform.select({ ios: 17, android: 20, default: 18 });
const titleFont = Platform.OS === 'web' && { fontFamily: 'System', fontWeight: mediumFont.fontWeight };

/** Browsers would have an empty heading. */
const renderNoTitle = () => null;

/**
 * Sets the header of the screen that calls it, and again only when it looks different: a new header draws anew what
 * stands around the screen, and so perhaps the caller. What its buttons do is always up to date. A title that has
 * little room beside them gets smaller.
 */
export function useHeaderOptions(
  look: HeaderAppearance,
  getOptions: (buttons: HeaderButton[]) => NativeStackNavigationOptions,
) {
  const navigation = useNavigation();
  // Only Android's titles grow with other texts.
  const fontScale = Platform.OS === 'android' ? PixelRatio.getFontScale() : 1;
  const size = getFittingTitleSize(
    look.titleText,
    DEFAULT_TITLE_SIZE * fontScale,
    usePageWidth(),
    look.buttonsWidth ?? 0,
  );
  const fontSize = size / fontScale;
  const latest = useRef(look.buttons);
  useLayoutEffect(() => {
    latest.current = look.buttons;
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the header is drawn anew only where it looks otherwise.
  useLayoutEffect(() => {
    const buttons = look.buttons.map((button, index) => ({
      ...button,
      onTap: button.onTap && (() => latest.current[index]?.onTap?.()),
    }));
    const headerTitleStyle = { ...titleFont, fontSize };
    const setOptions = () =>
      navigation.setOptions({
        title: look.titleText,
        headerTitle: look.titleText || Platform.OS !== 'web' ? undefined : renderNoTitle,
        headerTitleStyle,
        ...getOptions(buttons),
      });
    if (look.isTitleSetByNavigator) startTransition(setOptions);
    else setOptions();
  }, [JSON.stringify(look), fontSize]);
}

import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useLayoutEffect, useRef } from 'react';
import { Platform } from 'react-native';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { getTitleSize } from './getTitleSize';
import type { HeaderButton } from './headerButtons';

interface HeaderLook {
  titleText: string;
  buttons: HeaderButton[];
  /** Of the buttons at the right end. */
  buttonsWidth?: number;
  /** Whatever else the options are made of. */
  [part: string]: unknown;
}

const titleFont = Platform.OS === 'web' && { fontFamily: 'System' };

/**
 * Sets the header of the screen that calls it, with a title that gets smaller where it has little room, and again only when it looks different: a new header draws anew what
 * stands around the screen, and so perhaps the caller. What its buttons do is always up to date.
 */
export function useHeaderOptions(
  look: HeaderLook,
  getOptions: (buttons: HeaderButton[]) => NativeStackNavigationOptions,
) {
  const navigation = useNavigation();
  const fontSize = getTitleSize(look.titleText, usePageWidth(), look.buttonsWidth ?? 0);
  const latest = useRef(look.buttons);
  useLayoutEffect(() => {
    latest.current = look.buttons;
  });

  useLayoutEffect(() => {
    const buttons = look.buttons.map((button, index) => ({
      ...button,
      onTap: button.onTap && (() => latest.current[index]?.onTap?.()),
    }));
    const headerTitleStyle = { ...titleFont, fontSize };
    navigation.setOptions({ title: look.titleText, headerTitleStyle, ...getOptions(buttons) });
  }, [JSON.stringify(look), fontSize]);
}

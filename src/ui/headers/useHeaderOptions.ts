import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useLayoutEffect, useRef } from 'react';
import { useNavigation } from '@/ui/navigation/useNavigation';
import type { HeaderButton } from './headerButtons';

interface HeaderLook {
  titleText: string;
  buttons: HeaderButton[];
  /** Whatever else the options are made of. */
  [part: string]: unknown;
}

/**
 * Sets the header of the screen that calls it, and again only when it looks different: a new header draws anew what
 * stands around the screen, and so perhaps the caller. What its buttons do is always up to date.
 */
export function useHeaderOptions(
  look: HeaderLook,
  getOptions: (buttons: HeaderButton[]) => NativeStackNavigationOptions,
) {
  const navigation = useNavigation();
  const latest = useRef(look.buttons);
  useLayoutEffect(() => {
    latest.current = look.buttons;
  });

  useLayoutEffect(() => {
    const buttons = look.buttons.map((button, index) => ({
      ...button,
      onTap: button.onTap && (() => latest.current[index]?.onTap?.()),
    }));
    navigation.setOptions({ title: look.titleText, ...getOptions(buttons) });
  }, [JSON.stringify(look)]);
}

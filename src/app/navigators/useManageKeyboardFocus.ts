import { useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useRef } from 'react';
import { discardSavedFocus, focusPageTitle, saveKeyboardFocus } from '@/platform/keyboardFocus';

/**
 * Manages the keyboard focus: a new screen starts at its title; after going back, the button that opened the screen has
 * the focus again.
 */
export function useManageKeyboardFocus() {
  const navigation = useNavigation();
  const takeFocus = useRef(focusPageTitle);

  useLayoutEffect(() => discardSavedFocus, []);
  useEffect(() => {
    const stopListening = [
      navigation.addListener('blur', () => {
        takeFocus.current = saveKeyboardFocus();
      }),
      navigation.addListener('focus', () => takeFocus.current()),
    ];
    return () => {
      for (const stop of stopListening) stop();
    };
  }, [navigation]);
}

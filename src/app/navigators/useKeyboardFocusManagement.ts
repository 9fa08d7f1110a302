import { useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useRef } from 'react';
import { discardSavedFocus, focusPageTitle, saveKeyboardFocus } from '@/platform/keyboardFocus';

/**
 * Manages the keyboard focus: a new screen starts at its title; after going back, the button that opened the screen has
 * the focus again.
 */
export function useKeyboardFocusManagement() {
  const navigation = useNavigation();
  const restoreFocus = useRef(focusPageTitle);

  useLayoutEffect(() => discardSavedFocus, []);
  useEffect(() => {
    const stopListening = [
      navigation.addListener('blur', () => {
        restoreFocus.current = saveKeyboardFocus();
      }),
      navigation.addListener('focus', () => restoreFocus.current()),
    ];
    return () => {
      for (const stop of stopListening) stop();
    };
  }, [navigation]);
}

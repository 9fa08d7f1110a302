import { useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useRef } from 'react';
import { beginAtTitle, forgetFocus, rememberFocus } from '@/platform/keyboardFocus';

/**
 * Manages the keyboard focus: a new screen starts at its title; after going back, the button that opened the screen has
 * the focus again.
 */
export function useScreenFocus() {
  const navigation = useNavigation();
  const takeFocus = useRef(beginAtTitle);

  useLayoutEffect(() => forgetFocus, []);
  useEffect(() => {
    const stopListening = [
      navigation.addListener('blur', () => {
        takeFocus.current = rememberFocus();
      }),
      navigation.addListener('focus', () => takeFocus.current()),
    ];
    return () => {
      for (const stop of stopListening) stop();
    };
  }, [navigation]);
}

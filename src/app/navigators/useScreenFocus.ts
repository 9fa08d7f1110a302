import { useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useRef } from 'react';
import { beginAtTitle, forgetFocus, rememberFocus } from '@/platform/keyboardFocus';

/** A screen begins at its title. Who has opened another one with the keyboard is back at the same button afterwards. */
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

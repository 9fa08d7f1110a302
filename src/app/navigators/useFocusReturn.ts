import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { rememberFocus } from '@/platform/keyboardFocus';

/** Who opens a screen with the keyboard is back at the same button when it has closed. */
export function useFocusReturn() {
  const navigation = useNavigation();
  const returnFocus = useRef<() => void>(undefined);

  useEffect(() => {
    const stopListening = [
      navigation.addListener('blur', () => {
        returnFocus.current = rememberFocus();
      }),
      navigation.addListener('focus', () => returnFocus.current?.()),
    ];
    return () => {
      for (const stop of stopListening) stop();
    };
  }, [navigation]);
}

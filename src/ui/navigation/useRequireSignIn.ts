import { useEffect, useRef } from 'react';
import { useSelectorUserRef } from '@/data/selectors/user';
import { useNavigation } from './useNavigation';

/**
 * Gives an action that needs a signed-in user: it runs at once, or when whoever tapped has signed in. By then it is the
 * action as the screen draws it for them.
 */
export function useRequireSignIn<Args extends unknown[]>(action: (...args: Args) => void): (...args: Args) => void {
  const navigation = useNavigation();
  const userRef = useSelectorUserRef();
  const latest = useRef(action);
  useEffect(() => {
    latest.current = action;
  });

  return (...args) => {
    if (userRef) action(...args);
    else navigation.navigate('ModalAuthPopup', { callbackOnAuthSuccess: () => latest.current(...args) });
  };
}

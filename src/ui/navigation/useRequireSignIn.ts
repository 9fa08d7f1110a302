import { useEffect, useRef } from 'react';
import { useSelectorUserRef } from '@/data/selectors/user';
import { useNavigation } from './useNavigation';

/**
 * Wraps an action that needs a signed-in user. Guests have to sign in first. Then the latest version of the action
 * runs, which has the data of the signed-in user.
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

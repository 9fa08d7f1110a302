import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useSelectorUserRef } from '@/data/selectors/user';

/**
 * Closes the modal screens above the tabs when the user signs out, or another user signs in in another browser tab. The
 * pages in the tabs stay open.
 */
export function MiddlewareNavigation() {
  const navigation = useNavigation();
  const userRef = useSelectorUserRef();
  const previous = useRef(userRef);

  useEffect(() => {
    const root = navigation.getState();
    // Set the target, otherwise the action could be handled by the stack of a tab.
    if (previous.current && previous.current !== userRef && root?.index)
      navigation.dispatch({ ...StackActions.popToTop(), target: root.key });
    previous.current = userRef;
  }, [userRef, navigation]);

  return null;
}

import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useSelectorUserRef } from '@/data/selectors/user';

/**
 * Closes the modal screens above the tabs when the signed-in user goes away, or was followed by somebody else in another
 * tab of the browser. The tabs of the app keep their pages.
 */
export function MiddlewareNavigation() {
  const navigation = useNavigation();
  const userRef = useSelectorUserRef();
  const previous = useRef(userRef);

  useEffect(() => {
    const root = navigation.getState();
    // Without its target the action would go on to a tab.
    if (previous.current && previous.current !== userRef && root?.index)
      navigation.dispatch({ ...StackActions.popToTop(), target: root.key });
    previous.current = userRef;
  }, [userRef, navigation]);

  return null;
}

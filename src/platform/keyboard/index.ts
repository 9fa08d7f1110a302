import { useEffect, useState } from 'react';
import { Dimensions, Keyboard, type KeyboardEvent, Platform } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { UseKeyboardHeight } from './types';

const isIOS = Platform.OS === 'ios';

/** Of a keyboard that stands half below the screen, as with real keys, iOS tells the whole height. */
const getHeight = ({ height, screenY }: KeyboardEvent['endCoordinates']) =>
  isIOS ? Math.min(height, Dimensions.get('screen').height - screenY) : height;

export const useKeyboardHeight: UseKeyboardHeight = (isInFront) => {
  const [height, setHeight] = useState(0);
  const insets = useSafeAreaInsets();

  useEffect(() => {
    if (!isInFront) return undefined;
    const metrics = Keyboard.metrics();
    setHeight(metrics ? getHeight(metrics) : 0);
    // iOS tells before the keyboard moves, Android as it begins to.
    const listeners = [
      Keyboard.addListener(isIOS ? 'keyboardWillShow' : 'keyboardDidShow', (event) => {
        const isMoving = event.startCoordinates?.screenY !== event.endCoordinates.screenY;
        if (isMoving) Keyboard.scheduleLayoutAnimation(event);
        setHeight(getHeight(event.endCoordinates));
      }),
      Keyboard.addListener(isIOS ? 'keyboardWillHide' : 'keyboardDidHide', (event) => {
        Keyboard.scheduleLayoutAnimation(event);
        setHeight(0);
      }),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, [isInFront]);

  if (!isInFront || height <= 0) return 0;
  // Android leaves out the navigation bar, which its keyboard covers too.
  return isIOS ? height : height + insets.bottom;
};

import { useEffect, useState } from 'react';
import { Dimensions, Keyboard, type KeyboardEvent, Platform } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { UseKeyboardHeight } from './types';

const isIOS = Platform.OS === 'ios';

/**
 * Returns the visible height: if the keyboard is partly below the screen, as with a hardware keyboard, iOS reports its
 * full height.
 */
const getVisibleKeyboardHeight = ({ height, screenY }: KeyboardEvent['endCoordinates']) =>
  isIOS ? Math.min(height, Dimensions.get('screen').height - screenY) : height;

export const useKeyboardHeight: UseKeyboardHeight = (isInFront) => {
  const [height, setHeight] = useState(0);
  const insets = useSafeAreaInsets();

  useEffect(() => {
    if (!isInFront) return undefined;
    const metrics = Keyboard.metrics();
    setHeight(metrics ? getVisibleKeyboardHeight(metrics) : 0);
    // iOS fires events before the keyboard moves; Android only has "did" events, fired when it starts to move.
    const listeners = [
      Keyboard.addListener(isIOS ? 'keyboardWillShow' : 'keyboardDidShow', (event) => {
        const isMoving = event.startCoordinates?.screenY !== event.endCoordinates.screenY;
        if (isMoving) Keyboard.scheduleLayoutAnimation(event);
        setHeight(getVisibleKeyboardHeight(event.endCoordinates));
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
  // Android's height excludes the navigation bar, which the keyboard covers.
  return isIOS ? height : height + insets.bottom;
};

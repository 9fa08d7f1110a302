import { type RefObject, useEffect, useState } from 'react';
import { Dimensions, type View } from 'react-native';
import { useIsPageVisible } from '@/data/hooks/useIsPageVisible';
import { useIsViewerOpen } from '@/ui/viewer/openViewerCount';

/** Lists, pagers and pages that scroll move what they hold without a word to it. */
const VISIBILITY_CHECK_INTERVAL = 500;

/** Whether somebody can see the middle of an element: on the page in front, with nothing over it. */
export function useIsInView(element: RefObject<View | null>): boolean {
  const isPageInFront = useIsPageVisible();
  const isViewerOpen = useIsViewerOpen();
  const isInFront = isPageInFront && !isViewerOpen;
  const [isInWindow, setInWindow] = useState(false);

  useEffect(() => {
    if (!isInFront) return;
    const look = () =>
      element.current?.measureInWindow((x, y, width, height) => {
        const window = Dimensions.get('window');
        setInWindow(isWithin(x + width / 2, window.width) && isWithin(y + height / 2, window.height));
      });
    look();
    const timer = setInterval(look, VISIBILITY_CHECK_INTERVAL);
    return () => clearInterval(timer);
  }, [element, isInFront]);

  return isInFront && isInWindow;
}

const isWithin = (position: number, size: number) => position >= 0 && position <= size;

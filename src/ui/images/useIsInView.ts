import { type RefObject, useEffect, useState } from 'react';
import { Dimensions, type View } from 'react-native';
import { useIsPageInFront } from '@/data/hooks/useIsPageInFront';
import { useIsViewerOpen } from '@/ui/viewer/openViewers';

/** Lists, pagers and pages that scroll move what they hold without a word to it. */
const LOOK_INTERVAL = 500;

/** Whether somebody can see the middle of an element: on the page in front, with nothing over it. */
export function useIsInView(element: RefObject<View | null>): boolean {
  const isPageInFront = useIsPageInFront();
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
    const timer = setInterval(look, LOOK_INTERVAL);
    return () => clearInterval(timer);
  }, [element, isInFront]);

  return isInFront && isInWindow;
}

const isWithin = (position: number, size: number) => position >= 0 && position <= size;

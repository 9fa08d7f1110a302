import { type RefObject, useEffect, useState } from 'react';
import { Dimensions, type View } from 'react-native';
import { useIsPageVisible } from '@/data/hooks/useIsPageVisible';
import { useIsViewerOpen } from '@/ui/viewer/numberOfOpenViewers';

/** Visibility is polled, because a view gets no event when a list or page around it scrolls. */
const VISIBILITY_CHECK_INTERVAL = 500;

/**
 * Whether the centre of a view is visible: inside the window, on the page in front, and not covered by the image
 * viewer.
 */
export function useIsInView(element: RefObject<View | null>): boolean {
  const isPageInFront = useIsPageVisible();
  const isViewerOpen = useIsViewerOpen();
  const isInFront = isPageInFront && !isViewerOpen;
  const [isInWindow, setInWindow] = useState(false);

  useEffect(() => {
    if (!isInFront) return;
    const checkVisibility = () =>
      element.current?.measureInWindow((x, y, width, height) => {
        const window = Dimensions.get('window');
        setInWindow(isWithin(x + width / 2, window.width) && isWithin(y + height / 2, window.height));
      });
    checkVisibility();
    const timer = setInterval(checkVisibility, VISIBILITY_CHECK_INTERVAL);
    return () => clearInterval(timer);
  }, [element, isInFront]);

  return isInFront && isInWindow;
}

const isWithin = (position: number, size: number) => position >= 0 && position <= size;

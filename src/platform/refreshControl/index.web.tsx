import { type CSSProperties, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { getDialogSettings } from '@/platform/dialogHost/dialogSettings';
import type { RefreshControlProps } from './types';

/** Pull to refresh for touch, mouse wheels and touchpads. Wraps the scroll view. */
export function RefreshControl({ refreshing, onRefresh, color, backgroundColor, children }: RefreshControlProps) {
  const frame = useRef<HTMLDivElement>(null);
  const [distance, setDistance] = useState(0);
  const refresh = useEffectEvent(() => !refreshing && onRefresh());

  useEffect(() => {
    const element = frame.current;
    const scroller = element?.firstElementChild;
    if (!element || !scroller) return undefined;
    const isAtTop = () => scroller.scrollTop <= 0;

    let start: Touch | undefined;
    let pulled = 0;
    const pull = (next: number) => {
      pulled = Math.max(next, 0);
      setDistance(Math.min(pulled, DISTANCE_TO_REFRESH));
    };
    const release = () => {
      if (pulled >= DISTANCE_TO_REFRESH) refresh();
      pull(0);
    };

    const onTouchStart = ({ touches }: TouchEvent) => {
      start = isAtTop() ? touches[0] : undefined;
    };
    const onTouchMove = (event: TouchEvent) => {
      const [touch] = event.touches;
      if (!start || !touch) return;
      const down = touch.clientY - start.clientY;
      const sideways = Math.abs(touch.clientX - start.clientX);
      // Ignore the touch if it first moves up or sideways: then it scrolls.
      if (down < sideways && pulled === 0) start = undefined;
      else {
        // Prevent the browser's own pull to refresh, which would reload the page.
        if (event.cancelable) event.preventDefault();
        pull(down / 2);
      }
    };

    let isWheelPulling = false;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const onWheel = ({ deltaY }: WheelEvent) => {
      // Ignore a wheel movement that started further down.
      if (timer === undefined) isWheelPulling = isAtTop();
      if (isWheelPulling) pull(pulled - deltaY / 4);
      clearTimeout(timer);
      timer = setTimeout(() => {
        timer = undefined;
        release();
      }, 200);
    };

    element.addEventListener('touchstart', onTouchStart, { passive: true });
    element.addEventListener('touchmove', onTouchMove, { passive: false });
    element.addEventListener('touchend', release);
    element.addEventListener('touchcancel', () => pull(0));
    element.addEventListener('wheel', onWheel, { passive: true });
    return () => clearTimeout(timer);
  }, []);

  const shown = refreshing ? DISTANCE_TO_REFRESH : distance;
  return (
    <div ref={frame} style={frameStyle}>
      {children}
      <div
        aria-hidden={!refreshing}
        style={{
          ...spinnerStyle,
          backgroundColor,
          opacity: shown / DISTANCE_TO_REFRESH,
          transform: `translateY(${shown - SPINNER_SIZE}px)`,
          transition: distance ? undefined : 'transform 200ms, opacity 200ms',
        }}
      >
        <ActivityIndicator aria-label={getDialogSettings().texts.loading} color={color} animating={shown > 0} />
      </div>
    </div>
  );
}

const DISTANCE_TO_REFRESH = 64;
const SPINNER_SIZE = 40;

const frameStyle: CSSProperties = {
  position: 'relative',
  display: 'flex',
  flexDirection: 'column',
  flex: 1,
  minHeight: 0,
  overflow: 'hidden',
};

const spinnerStyle: CSSProperties = {
  position: 'absolute',
  top: 0,
  left: `calc(50% - ${SPINNER_SIZE / 2}px)`,
  width: SPINNER_SIZE,
  height: SPINNER_SIZE,
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: SPINNER_SIZE / 2,
  boxShadow: '0 1px 3px #0000004d',
  pointerEvents: 'none',
};

import { useEffect, useEffectEvent, useRef } from 'react';
import type { SliderProps } from './types';

export function Slider({ label, value, color, isDisabled, onChange, onComplete }: SliderProps) {
  const input = useRef<HTMLInputElement>(null);

  // React's own `onChange` is called while the thumb moves; the browser's tells when it is let go, or moved by a key.
  const complete = useEffectEvent(() => onComplete(Number(input.current?.value)));
  useEffect(() => {
    const slider = input.current;
    slider?.addEventListener('change', complete);
    return () => slider?.removeEventListener('change', complete);
  }, []);

  return (
    <input
      ref={input}
      type="range"
      aria-label={label}
      min={0}
      max={100}
      step={1}
      value={value}
      disabled={isDisabled}
      onChange={({ target }) => onChange(Number(target.value))}
      style={{ width: '100%', margin: 0, accentColor: color, opacity: isDisabled ? 0.38 : 1 }}
    />
  );
}

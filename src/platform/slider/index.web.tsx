import type { SliderProps } from './types';

export function Slider({ label, value, color, isDisabled, onChange }: SliderProps) {
  return (
    <input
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

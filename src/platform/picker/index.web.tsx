import type { CSSProperties } from 'react';
import type { PickerProps } from './types';

/** Renders an invisible `<select>` above the app's own field, so that browsers open their native list. */
export function Picker({
  label,
  'aria-describedby': describedBy,
  items,
  selectedIndex,
  onSelect,
  isDisabled,
  onFocus,
  onBlur,
  children,
}: PickerProps) {
  return (
    <div style={{ position: 'relative' }}>
      <div aria-hidden style={{ display: 'flex', flexDirection: 'column' }}>
        {children}
      </div>
      <select
        aria-label={label}
        aria-describedby={describedBy}
        disabled={isDisabled}
        value={selectedIndex}
        onChange={({ target }) => onSelect(Number(target.value))}
        onFocus={onFocus}
        onBlur={onBlur}
        style={style}
      >
        {selectedIndex === -1 && <option value={-1} hidden />}
        {items.map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: items are told apart by their place, as labels may repeat
          <option key={index} value={index}>
            {item.label}
          </option>
        ))}
      </select>
    </div>
  );
}

const style: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  opacity: 0,
  colorScheme: 'light dark',
  cursor: 'pointer',
  fontSize: 16,
};

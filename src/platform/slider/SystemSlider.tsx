import NativeSlider from '@react-native-community/slider';
import type { SliderProps } from './types';

export function SystemSlider({ label, value, color, isDisabled, onChange }: SliderProps) {
  return (
    <NativeSlider
      accessibilityLabel={label}
      value={value}
      minimumValue={0}
      maximumValue={100}
      step={1}
      minimumTrackTintColor={color}
      thumbTintColor={color}
      disabled={isDisabled}
      // On iOS, a slider without `tapToSeek` only reacts to dragging. It would also react to taps while disabled.
      tapToSeek={!isDisabled}
      onValueChange={onChange}
      // On iOS, the library skips `onValueChange` for the value that it has handled last, which is 0 at first.
      onSlidingComplete={onChange}
    />
  );
}

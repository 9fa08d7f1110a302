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
      // Without it an iPhone's thumb can only be dragged. The tap counts on a disabled slider, too.
      tapToSeek={!isDisabled}
      onValueChange={onChange}
      // An iPhone keeps quiet about a thumb that is at 0 after its first move.
      onSlidingComplete={onChange}
    />
  );
}

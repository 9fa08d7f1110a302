import NativeSlider from '@react-native-community/slider';
import type { SliderProps } from './types';

export function Slider({ label, value, color, isDisabled, onChange, onComplete }: SliderProps) {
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
      onValueChange={onChange}
      onSlidingComplete={onComplete}
    />
  );
}

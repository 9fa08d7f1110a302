import { type AccessibilityActionEvent, View } from 'react-native';
import { SystemSlider } from './SystemSlider';
import type { SliderProps } from './types';

/** Step of VoiceOver's adjust gesture, as on Android. */
const STEP = 5;

/** Wraps the slider in an accessible view, because the native one only has a label for VoiceOver. */
export function Slider(props: SliderProps) {
  const { label, value, isDisabled = false, onChange } = props;
  const move = ({ nativeEvent: { actionName } }: AccessibilityActionEvent) => {
    if (!isDisabled) onChange(Math.min(Math.max(value + (actionName === 'increment' ? STEP : -STEP), 0), 100));
  };
  return (
    <View
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={label}
      accessibilityValue={{ min: 0, max: 100, now: value }}
      accessibilityState={{ disabled: isDisabled }}
      onAccessibilityAction={move}
      // By default, VoiceOver taps the centre, which would select 50.
      onAccessibilityTap={() => undefined}
    >
      <SystemSlider {...props} />
    </View>
  );
}

import { type AccessibilityActionEvent, View } from 'react-native';
import { SystemSlider } from './SystemSlider';
import type { SliderProps } from './types';

/** As on Android. */
const STEP = 5;

/** Of the slider itself VoiceOver learns only the name, so that who listens moves the view around it. */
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
      // VoiceOver would touch the middle, which stands for 50.
      onAccessibilityTap={() => undefined}
    >
      <SystemSlider {...props} />
    </View>
  );
}

/** Slider from 0 to 100, in steps of 1. */
export interface SliderProps {
  /** Accessibility label. */
  label: string;
  value: number;
  color: string;
  isDisabled?: boolean;
  /** Called with each new value, also while the thumb moves. The slider is controlled. */
  onChange: (value: number) => void;
}

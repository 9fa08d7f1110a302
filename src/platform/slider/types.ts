/** From 0 to 100, in whole steps. */
export interface SliderProps {
  /** What screen readers say. */
  label: string;
  value: number;
  color: string;
  isDisabled?: boolean;
  /** Whatever moves the thumb, and while it moves: what the slider shows is what it holds. */
  onChange: (value: number) => void;
}

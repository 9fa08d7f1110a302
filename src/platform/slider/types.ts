/** From 0 to 100, in whole steps. */
export interface SliderProps {
  /** What screen readers say. */
  label: string;
  value: number;
  color: string;
  isDisabled?: boolean;
  /** While the thumb moves. */
  onChange: (value: number) => void;
  /** Once the thumb is let go. */
  onComplete: (value: number) => void;
}

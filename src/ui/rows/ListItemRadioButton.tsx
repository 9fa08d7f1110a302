import { ButtonFullAndroid, type ButtonFullProps } from './ButtonFullAndroid';
import { RadioButtonAndroid } from './RadioButtonAndroid';

interface ListItemRadioButtonProps extends ButtonFullProps {
  isChecked?: boolean;
}

/** A row of a list of which one may be chosen. */
export function ListItemRadioButton({ isChecked = false, ...props }: ListItemRadioButtonProps) {
  return (
    <ButtonFullAndroid
      role="radio"
      aria-checked={isChecked}
      renderIconLeft={() => <RadioButtonAndroid isChecked={isChecked} isDisabled={props.isDisabled} />}
      {...props}
    />
  );
}

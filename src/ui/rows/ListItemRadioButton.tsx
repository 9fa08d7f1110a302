import { ButtonFullAndroid, type ButtonFullProps } from './ButtonFullAndroid';
import { RadioButtonAndroid } from './RadioButtonAndroid';

interface ListItemRadioButtonProps extends ButtonFullProps {
  isChecked?: boolean;
}

/** Row with a radio button, for lists with a single selection. */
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

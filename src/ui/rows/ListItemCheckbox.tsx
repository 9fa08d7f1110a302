import { ButtonFullAndroid } from './ButtonFullAndroid';
import { ButtonFullWithPhoto, type ButtonFullWithPhotoProps } from './ButtonFullWithPhoto';
import { Checkbox } from './Checkbox';

interface ListItemCheckboxProps extends Omit<ButtonFullWithPhotoProps, 'onTap' | 'href'> {
  isChecked: boolean;
  withPhoto?: boolean;
  onChange: () => void;
}

/** Row with a checkbox, for lists with a multiple selection. */
export function ListItemCheckbox({
  isChecked,
  withPhoto = false,
  onChange,
  photoUrl,
  ...props
}: ListItemCheckboxProps) {
  const rowProps = {
    ...props,
    role: 'checkbox' as const,
    'aria-checked': isChecked,
    onTap: onChange,
    renderIconCustom: ({ isDisabled }: { isDisabled: boolean }) => (
      <Checkbox isChecked={isChecked} isDisabled={isDisabled} />
    ),
  };
  return withPhoto ? (
    <ButtonFullWithPhoto {...rowProps} photoUrl={photoUrl} />
  ) : (
    <ButtonFullAndroid {...rowProps} isSmallAndroid />
  );
}

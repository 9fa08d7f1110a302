import { TouchableRipple, type TouchableRippleProps } from '@/ui/buttons/TouchableRipple';
import { ButtonFullContent, type ButtonFullContentProps } from './ButtonFullContent';
import { BUTTON_3_LINES_HEIGHT, BUTTON_FULL_ANDROID_HEIGHT, BUTTON_FULL_ANDROID_SMALL_HEIGHT } from './rowHeights';

export interface ButtonFullProps
  extends ButtonFullContentProps,
    Pick<TouchableRippleProps, 'href' | 'role' | 'aria-checked' | 'aria-selected' | 'testID'> {
  /** Runs first; then the link opens. */
  onTap?: () => void;
  /** Makes a row with only a label a little lower. */
  isSmallAndroid?: boolean;
}

/** The standard row of a list: tappable when it leads somewhere or does something. */
export function ButtonFullAndroid({
  href,
  onTap,
  isSmallAndroid = false,
  role,
  'aria-checked': isChecked,
  'aria-selected': isSelected,
  testID,
  ...contentProps
}: ButtonFullProps) {
  return (
    <TouchableRipple
      label={null}
      href={href}
      onTap={onTap && (() => onTap())}
      isDisabled={contentProps.isDisabled}
      role={role}
      aria-checked={isChecked}
      aria-selected={isSelected}
      testID={testID}
      style={{ width: '100%', height: rowHeight({ ...contentProps, isSmallAndroid }) }}
    >
      <ButtonFullContent {...contentProps} />
    </TouchableRipple>
  );
}

function rowHeight({
  description,
  value,
  isSmallAndroid,
}: Pick<ButtonFullProps, 'description' | 'value' | 'isSmallAndroid'>) {
  if (description && value) return BUTTON_3_LINES_HEIGHT;
  if (description || value || !isSmallAndroid) return BUTTON_FULL_ANDROID_HEIGHT;
  return BUTTON_FULL_ANDROID_SMALL_HEIGHT;
}

import type { ReactNode } from 'react';
import { TouchableRipple, type TouchableRippleProps } from '@/ui/buttons/TouchableRipple';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';
import { ButtonFullContent, type ButtonFullContentProps } from './ButtonFullContent';
import { RowWithButton } from './RowWithButton';
import { BUTTON_3_LINES_HEIGHT, BUTTON_FULL_ANDROID_HEIGHT, BUTTON_FULL_ANDROID_SMALL_HEIGHT } from './rowHeights';

export interface ButtonFullProps
  extends ButtonFullContentProps,
    Pick<TouchableRippleProps, 'href' | 'role' | 'aria-checked' | 'aria-selected' | 'testID'> {
  /** Called before `href` opens. */
  onTap?: () => void;
  /** A separate button on the right, such as a menu. */
  buttonRight?: ReactNode;
  /** Reduces the height of a row that only has a label. */
  isSmallAndroid?: boolean;
}

/** Standard row of a list. Tappable if it has `href` or `onTap`. */
export function ButtonFullAndroid({
  href,
  onTap,
  buttonRight,
  isSmallAndroid = false,
  role,
  'aria-checked': isChecked,
  'aria-selected': isSelected,
  testID,
  ...contentProps
}: ButtonFullProps) {
  const row = (
    <TouchableRipple
      label={null}
      href={href}
      onTap={onTap && (() => onTap())}
      isDisabled={contentProps.isDisabled}
      role={role}
      aria-checked={isChecked}
      aria-selected={isSelected}
      testID={testID}
      style={{ width: '100%', height: scaleByFontScale(rowHeight({ ...contentProps, isSmallAndroid })) }}
    >
      <ButtonFullContent {...contentProps} />
    </TouchableRipple>
  );
  if (!buttonRight) return row;
  return (
    <RowWithButton name={contentProps.label} button={buttonRight}>
      {row}
    </RowWithButton>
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

import { TouchableRipple, type TouchableRippleProps } from '@/ui/buttons/TouchableRipple';
import { Button3LinesContentAndroid, type Button3LinesContentProps } from './Button3LinesContentAndroid';
import { BUTTON_3_LINES_HEIGHT, BUTTON_FULL_ANDROID_HEIGHT, BUTTON_FULL_ANDROID_VERY_SMALL_HEIGHT } from './rowHeights';

export interface ButtonFullDynamicProps
  extends Omit<Button3LinesContentProps, 'isDynamicHeight'>,
    Pick<TouchableRippleProps, 'role' | 'aria-checked' | 'testID'> {
  onTap?: () => void;
}

/** A row of up to three lines that grows with its text. */
export function ButtonFullDynamicAndroid({
  onTap,
  role,
  'aria-checked': isChecked,
  testID,
  ...contentProps
}: ButtonFullDynamicProps) {
  return (
    <TouchableRipple
      label={null}
      onTap={onTap && (() => onTap())}
      isDisabled={contentProps.isDisabled}
      role={role}
      aria-checked={isChecked}
      testID={testID}
      style={{ width: '100%', minHeight: getMinimumHeight(contentProps), overflow: 'hidden' }}
    >
      <Button3LinesContentAndroid {...contentProps} isDynamicHeight />
    </TouchableRipple>
  );
}

function getMinimumHeight({ line2Text, line3Text }: Button3LinesContentProps) {
  if (line2Text && line3Text) return BUTTON_3_LINES_HEIGHT;
  return line2Text || line3Text ? BUTTON_FULL_ANDROID_HEIGHT : BUTTON_FULL_ANDROID_VERY_SMALL_HEIGHT;
}

import type { ReactNode } from 'react';
import { TouchableRipple, type TouchableRippleProps } from '@/ui/buttons/TouchableRipple';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';
import { Button3LinesContentAndroid, type Button3LinesContentProps } from './Button3LinesContentAndroid';
import { RowWithButton } from './RowWithButton';
import { BUTTON_3_LINES_HEIGHT } from './rowHeights';

export interface Button3LinesProps extends Button3LinesContentProps, Pick<TouchableRippleProps, 'href' | 'testID'> {
  /** Called before `href` opens. */
  onTap?: () => void;
  /** A separate button on the right, such as a menu. */
  buttonRight?: ReactNode;
}

/** Row with three lines for a booking, ticket, order or payment. */
export function Button3Lines({ href, onTap, buttonRight, testID, ...contentProps }: Button3LinesProps) {
  const row = (
    <TouchableRipple
      label={null}
      href={href}
      onTap={onTap && (() => onTap())}
      isDisabled={contentProps.isDisabled}
      testID={testID}
      style={{ width: '100%', height: scaleByFontScale(BUTTON_3_LINES_HEIGHT), overflow: 'hidden' }}
    >
      <Button3LinesContentAndroid {...contentProps} />
    </TouchableRipple>
  );
  if (!buttonRight) return row;
  return (
    <RowWithButton name={contentProps.line1Text} button={buttonRight}>
      {row}
    </RowWithButton>
  );
}

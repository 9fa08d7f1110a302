import { TouchableRipple, type TouchableRippleProps } from '@/ui/buttons/TouchableRipple';
import { Button3LinesContentAndroid, type Button3LinesContentProps } from './Button3LinesContentAndroid';
import { BUTTON_3_LINES_HEIGHT } from './rowHeights';

export interface Button3LinesProps extends Button3LinesContentProps, Pick<TouchableRippleProps, 'href' | 'testID'> {
  /** Runs first; then the link opens. */
  onTap?: () => void;
}

/** A row of a booking, a ticket, an order or a payment. */
export function Button3Lines({ href, onTap, testID, ...contentProps }: Button3LinesProps) {
  return (
    <TouchableRipple
      label={null}
      href={href}
      onTap={onTap && (() => onTap())}
      isDisabled={contentProps.isDisabled}
      testID={testID}
      style={{ width: '100%', height: BUTTON_3_LINES_HEIGHT, overflow: 'hidden' }}
    >
      <Button3LinesContentAndroid {...contentProps} />
    </TouchableRipple>
  );
}

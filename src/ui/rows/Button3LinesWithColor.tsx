import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { Button3Lines, type Button3LinesProps } from './Button3Lines';

export interface Button3LinesWithColorProps extends Button3LinesProps {
  isPaymentPending: boolean;
  isCanceled?: boolean;
  /** Whether the booking is taking place now. */
  isToday?: boolean;
}

/** Row whose third line has a colour for the status of a booking. */
export function Button3LinesWithColor({
  isPaymentPending,
  isCanceled = false,
  isToday = false,
  line3StyleColor,
  ...props
}: Button3LinesWithColorProps) {
  const theme = useThemeNative();

  const getColor = () => {
    if (isPaymentPending) return line3StyleColor;
    if (isCanceled) return theme.error;
    return isToday ? theme.successText : line3StyleColor;
  };

  return <Button3Lines {...props} line3StyleColor={getColor()} />;
}

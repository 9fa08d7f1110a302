import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { Button3Lines, type Button3LinesProps } from './Button3Lines';

export interface Button3LinesWithColorProps extends Button3LinesProps {
  isPaymentPending: boolean;
  isCanceled?: boolean;
  /** It is taking place. */
  isToday?: boolean;
}

/** A row whose third line shows the state of a booking by its colour. */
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

import type { ThemeNative } from '@/ui/theme/themeNative';

/**
 * Returns the colours of a booking. The viewer's own bookings are highlighted, those with a pending payment only
 * outlined.
 */
export function getCalendarIntervalBusyStyles(
  theme: ThemeNative,
  { isInProcess, isMine }: { isInProcess: boolean; isMine: boolean },
) {
  const fill = isMine ? theme.primary : theme.secondaryContainer;
  if (isInProcess) {
    const color = isMine ? theme.primary : theme.onSurfaceVariant;
    return { backgroundColor: theme.background, borderColor: fill, borderWidth: 1, color };
  }
  return { backgroundColor: fill, color: isMine ? theme.onPrimary : theme.onSecondaryContainer };
}

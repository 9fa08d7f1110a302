import { useIntl } from 'react-intl';
import { DialogHost } from '@/platform/dialogHost';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

/** Passes the app's colours, locale and texts to native dialogs. */
export function ThemedDialogHost() {
  const intl = useIntl();
  const theme = useThemeNative();
  return (
    <DialogHost
      colors={theme}
      locale={intl.locale}
      texts={{
        ok: intl.formatMessage({ defaultMessage: 'OK' }),
        cancel: intl.formatMessage({ defaultMessage: 'Cancel' }),
        close: intl.formatMessage({ defaultMessage: 'Close' }),
        loading: intl.formatMessage({ defaultMessage: 'Loading' }),
        copied: intl.formatMessage({
          id: 'suite-alerts-copied-to-clipboard',
          defaultMessage: 'Copied to clipboard.',
        }),
      }}
    />
  );
}

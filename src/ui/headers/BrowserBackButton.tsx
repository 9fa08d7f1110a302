import { HeaderBackButton } from '@react-navigation/elements';
import type { NativeStackHeaderBackProps } from '@react-navigation/native-stack';
import { useIntl } from 'react-intl';
import { useNavigation } from '@/ui/navigation/useNavigation';

/** The arrow in a browser's header. By itself it speaks English only. */
export function BrowserBackButton({ canGoBack, label: page, ...props }: NativeStackHeaderBackProps) {
  const intl = useIntl();
  const navigation = useNavigation();
  if (!canGoBack) return null;
  return (
    <HeaderBackButton
      {...props}
      accessibilityLabel={
        page
          ? intl.formatMessage({ defaultMessage: '{page}, back' }, { page })
          : intl.formatMessage({ defaultMessage: 'Go Back' })
      }
      onPress={() => navigation.goBack()}
    />
  );
}

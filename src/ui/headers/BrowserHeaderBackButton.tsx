import { HeaderBackButton } from '@react-navigation/elements';
import { StackActions } from '@react-navigation/native';
import type { NativeStackHeaderBackProps } from '@react-navigation/native-stack';
import { useIntl } from 'react-intl';
import { useNavigation } from '@/ui/navigation/useNavigation';

/** Back button for browsers with a translated label: that of React Navigation's button is always English. */
export function BrowserHeaderBackButton({ canGoBack, label: page, ...props }: NativeStackHeaderBackProps) {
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
      onPress={() => navigation.dispatch(StackActions.pop())}
    />
  );
}

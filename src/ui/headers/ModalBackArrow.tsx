import { useIntl } from 'react-intl';
import { ActionIconAndroid } from '@/ui/buttons/ActionIconAndroid';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

export function ModalBackArrow() {
  const intl = useIntl();
  const theme = useThemeNative();
  const navigation = useNavigation();
  return (
    <ActionIconAndroid
      label={intl.formatMessage({ defaultMessage: 'Close' })}
      iconNameAndroid="arrow-back"
      color={theme.onSurface}
      onTap={() => navigation.goBack()}
    />
  );
}

import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import QRCodeSvg from 'react-native-qrcode-svg';
import { useColorScheme } from '@/platform/colorScheme';
import { FlexboxRowCentered } from '@/ui/pages/FlexboxRowCentered';
import { CardViewAndroid } from '@/ui/sections/CardViewAndroid';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

/** Dark on light in dark mode, too, because some cameras can't read inverted QR codes. */
export function QRCode({ value }: { value: string }) {
  const intl = useIntl();
  const { onSurface, surface } = useThemeNative();
  const [light, dark] = useColorScheme() === 'dark' ? [onSurface, surface] : [surface, onSurface];
  return (
    <FlexboxRowCentered>
      <CardViewAndroid>
        <View
          accessible
          role="img"
          aria-label={intl.formatMessage({ defaultMessage: 'QR Code' })}
          style={[styles.tile, { backgroundColor: light }]}
        >
          <QRCodeSvg value={value} size={184} color={dark} backgroundColor="transparent" />
        </View>
      </CardViewAndroid>
    </FlexboxRowCentered>
  );
}

const styles = StyleSheet.create({
  tile: { width: 200, height: 200, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});

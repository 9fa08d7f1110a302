import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';
import type { IntegrationService } from '@/data/records/integrationServices';
import { MaterialIcon, type MaterialIconName } from '@/ui/images/MaterialIcon';
import { getMediaMobileMaxWidth } from '@/ui/pages/layoutWidths';
import { getColorWithOpacity } from '@/ui/theme/getColorWithOpacity';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { ServiceLogo } from './ServiceLogo';
import { serviceLogos } from './serviceLogos';

interface ServiceIllustrationProps {
  service: IntegrationService;
  /** Icons for the two things that the service connects. */
  icons: readonly [MaterialIconName, MaterialIconName];
}

/** The logo of a service between two icons, on a background in the service's colour. */
export function ServiceIllustration({ service, icons: [left, right] }: ServiceIllustrationProps) {
  const theme = useThemeNative();
  const styles = useStyles();
  const color = getServiceColor(service) ?? theme.primary;
  const cloud = { backgroundColor: getColorWithOpacity(color, 0.1) };
  const line = <View style={[styles.line, { backgroundColor: color }]} />;
  const renderIcon = (name: MaterialIconName) => (
    <View style={styles.icon}>
      <MaterialIcon name={name} size={28} color={theme.onSurface} />
    </View>
  );

  return (
    <LinearGradient
      aria-hidden
      colors={[getColorWithOpacity(color, 0.4), getColorWithOpacity(color, 0.12)]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={styles.picture}
    >
      <View style={[styles.cloud, styles.cloudLeft, cloud]} />
      <View style={[styles.cloud, styles.cloudRight, cloud]} />
      {renderIcon(left)}
      {line}
      <View style={styles.tile}>
        <ServiceLogo service={service} size={80} />
      </View>
      {line}
      {renderIcon(right)}
    </LinearGradient>
  );
}

function getServiceColor(service: IntegrationService): string | undefined {
  const { color, shapes } = serviceLogos[service];
  return color ?? shapes.flatMap(({ fill }) => fill).find((fill) => fill.startsWith('#'));
}

const useStyles = makeStyles((theme) => ({
  picture: {
    width: '100%',
    maxWidth: getMediaMobileMaxWidth(),
    aspectRatio: 2,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  cloud: { position: 'absolute', width: '60%', aspectRatio: 1, borderRadius: 1000 },
  cloudLeft: { left: '-20%', bottom: '-70%' },
  cloudRight: { right: '-15%', top: '-80%' },
  icon: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.surface,
  },
  line: { width: 24, height: 2, opacity: 0.6 },
  tile: {
    width: 112,
    height: 112,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    // The logos are designed for light backgrounds.
    backgroundColor: 'white',
  },
}));

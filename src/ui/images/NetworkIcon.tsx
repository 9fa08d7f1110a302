import { StyleSheet } from 'react-native';
import { useSelectorNetwork } from '@/data/selectors/network';
import { PhotoPlaceholder } from './PhotoPlaceholder';
import { ProgressiveImage } from './ProgressiveImage';

export function NetworkIcon() {
  const { logoUrl, title } = useSelectorNetwork();
  if (!logoUrl) return <PhotoPlaceholder label={title} size={SIZE} styleBorderRadius={CORNER_RADIUS} />;
  return <ProgressiveImage url={logoUrl} alt={title} styleAspectRatio={1} styleWidth={SIZE} style={styles.logo} />;
}

const SIZE = 80;
const CORNER_RADIUS = 16;

const styles = StyleSheet.create({
  logo: { borderRadius: CORNER_RADIUS, overflow: 'hidden' },
});

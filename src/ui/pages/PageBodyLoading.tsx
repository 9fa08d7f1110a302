import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { useAnnouncement } from '@/ui/device/useAnnouncement';
import { Spinner } from '@/ui/images/Spinner';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';

interface PageBodyLoadingProps {
  description?: string;
  styleColor?: string;
  /** Shown below the spinner, for example a button. */
  children?: ReactNode;
}

export function PageBodyLoading({ description, styleColor, children }: PageBodyLoadingProps) {
  const styles = useStyles();
  useAnnouncement(description);

  return (
    <View style={styles.container}>
      <Spinner size="large" {...(styleColor && { color: styleColor })} />
      {description && <Text style={styles.description}>{description}</Text>}
      {children}
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center', marginVertical: 8, overflow: 'hidden' },
  description: {
    ...fontMaterialStyles.textAppearanceBodyMedium,
    color: theme.onSurfaceVariant,
    marginTop: 16,
    maxWidth: '80%',
    textAlign: 'center',
  },
}));
